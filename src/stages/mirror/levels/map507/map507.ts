import { call, delay, moveTo, type Node, Skeleton } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameDoorActor } from '@/level/components/GameDoorActor';
import { HeroEvent } from '@/level/hero/GameHero';
import { cutScene, type DropTarget, GROUND_Y, hush, onTap, remark, say, sound } from '@/level/kit';
import { RunawayDoorLevel } from '@/sets/endless/RunawayDoorLevel';
import { mgrSound } from '@/shell/sound/mgrSound';
import { LittleDoor } from './LittleDoor';

const SOUND = { open: 103, stacked: 170 };
/** Pixels to the right of the door that it comes out of. */
const AHEAD = { middle: 140, small: 100 };
const SAYS = {
  running: ['来抓我呀~', '嘘，肚子里的\n别乱动！'],
  held: '按不住的~\n我身轻如燕！',
  loaded: '有点沉……\n还跑得动！',
  stopped: '跑不动了……',
  last: '没啦没啦，\n我是最小的！',
  tooSmall: '太小了，\n我钻不进去！',
};

/** 这个门好像有点不对劲 No finger holds this door. But it has two smaller ones inside, and those weigh it down. */
export class map507 extends RunawayDoorLevel {
  nodeDoorArea = bind();
  nodeDoorContainer = bind();
  nodeDoorMiddle = bind(LittleDoor);
  nodeDoorSpineMiddle = bind(GameDoorActor);
  nodeDoorMiddleContainer = bind();
  nodeDoorSmall = bind(LittleDoor);
  nodeDoorSpineSmall = bind(GameDoorActor);
  nodeMenLH = bind(Skeleton);

  /** The doors that have been opened for a smaller one. */
  private readonly _opened = new Set<GameDoorActor>();

  private get _actors(): GameDoorActor[] {
    return [this.nodeDoorSpine, this.nodeDoorSpineMiddle, this.nodeDoorSpineSmall];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const event of [HeroEvent.ani, HeroEvent.scaleX]) {
      this.nodeRole.on(event, (...told: unknown[]) => {
        for (const { node } of this._actors) node.emit(event, ...told);
      });
    }
    registerTouchHandler(this.nodeDoorEnd, this.onTouchDoorEnd, this);
    onTap(this.nodeDoorMiddle.node, () => this.onTouchDoorMiddle());
    const small = this.nodeDoorSmall.node;
    onTap(small, () => remark(small, SAYS.last, 1.6));
  }

  // --- the chase

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    for (const door of [this.nodeDoorMiddle, this.nodeDoorSmall]) {
      door.follow(this.nodeRole, this._bDoorFollow, dt);
    }
  }

  override tryDoorFollow(): void {
    if (this._bDoorFollow || this._bHoldDoor) return;
    super.tryDoorFollow();
    if (!this._bDoorFollow) return;
    for (const actor of this._actors) actor.doFollowHero();
    this._say(this._opened.size > 0 ? SAYS.running[0] : SAYS.running);
  }

  private get _isLoaded(): boolean {
    return this.nodeDoorContainer.children.length > 0;
  }

  private _say(line: string | string[]): void {
    cutScene(this, say(this.nodeDoorEnd, line, { below: this._isLoaded, hold: 1.4 }));
  }

  /** What it says to a finger that tries to keep it here. */
  private _shrugOff(): void {
    const below = this._isLoaded;
    remark(this.nodeDoorEnd, below ? SAYS.loaded : SAYS.held, 1.4, { below });
  }

  // --- doors out of doors

  onTouchDoorEnd(event: EventTouchEx): void {
    if (this._bHoldDoor) return;
    if (event.isClick() && !this._opened.has(this.nodeDoorSpine)) this._letMiddleOut();
    else if (event.name === 'ended') this._shrugOff();
  }

  private _letMiddleOut(): void {
    const { nodeDoorMiddle: middle } = this;
    // It may be speaking of its belly, which is empty now.
    cutScene(this, hush(this.nodeDoorEnd));
    this._open(this.nodeDoorSpine, () => {
      middle.stepOutOf(this.nodeDoorEnd, AHEAD.middle, [this._exitFor(middle), this._onHero]);
    });
  }

  onTouchDoorMiddle(): void {
    if (this._opened.has(this.nodeDoorSpineMiddle)) return;
    const { nodeDoorSmall: small } = this;
    const middle = this.nodeDoorMiddle.node;
    const onMiddle = this._target(small, middle, this.nodeDoorMiddleContainer);
    this._open(this.nodeDoorSpineMiddle, () => {
      small.stepOutOf(middle, AHEAD.small, [this._exitFor(small), onMiddle, this._onHero]);
    });
  }

  private _open(door: GameDoorActor, letOut: () => void): void {
    const swing = (name: string) => call(() => door.spineRef!.setAnimation(name, false));
    this._opened.add(door);
    this.controls.releaseAll();
    cutScene(
      this,
      sound(SOUND.open),
      swing('open'),
      delay(0.3),
      call(letOut),
      delay(0.3),
      swing('close'),
    );
  }

  // --- the pile

  private _exitFor(door: LittleDoor): DropTarget {
    return this._target(door, this.nodeDoorArea, this.nodeDoorContainer);
  }

  /** Behind him it would vanish without a word. */
  private get _onHero(): DropTarget {
    const { nodeRole: hero } = this;
    return { at: hero, again: true, onDrop: () => remark(hero, SAYS.tooSmall) };
  }

  private _target(door: LittleDoor, at: Node, holder: Node): DropTarget {
    const onDrop = () => {
      door.stackOn(holder);
      mgrSound.play(SOUND.stacked);
      this.tryLockDoor();
    };
    return { at, onDrop };
  }

  tryLockDoor(): void {
    const load = this.nodeDoorContainer.getComponentsInChildren(LittleDoor).length;
    if (load === 0) return;
    const bStops = load > 1;
    this.nodeMenLH.node.active = true;
    this.nodeMenLH.setAnimation(bStops ? 'dahan' : 'xiaohan');
    this._say(bStops ? SAYS.stopped : SAYS.loaded);
    if (bStops) this._stop();
  }

  /** It may be in the middle of a jump. */
  private _stop(): void {
    const { nodeDoorEnd: door } = this;
    this._bHoldDoor = true;
    for (const actor of this._actors) actor.stopFollowHero();
    door.runAction(moveTo(0.2, door.x, GROUND_Y));
  }
}
