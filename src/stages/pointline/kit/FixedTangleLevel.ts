import {
  call,
  delay,
  fadeIn,
  fadeOut,
  fadeTo,
  forever,
  linear,
  moveTo,
  type Node,
  Skeleton,
  seq,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { Remarks, remark } from '@/level/kit/speech';
import { TangleLevel } from './TangleLevel';
import { BESIDE_CAT } from './YarnRoom';

/** Seconds. */
const BLINK = 0.4;
const WALK = 0.6;
const BECKON = 4;
/** He only looks on here, but who is told to go through a door tries to walk there. */
const WALKING_KEYS = ['left', 'right', 'up', 'space'];
/** The hero to who drags a ball. */
const DRAGGED = [
  '不用拖！点一个，\n再点另一个',
  '它们粘在板上呢！\n点亮它，再点别人',
  '点！不是拖！\n点，再点！',
];

/** A tangle that stands in its prefab. Its loose end is wound round a door, which opens when all is untangled. */
export class FixedTangleLevel extends TangleLevel {
  nodeDoor = bind(GameDoor);
  nodeKnot = bind();

  protected readonly style = { winDelay: 1, tangledAlpha: 255, swapDelay: 0, swapEasing: linear };
  protected override readonly onTheWall = { x: -60, y: -66, scale: 0.6 };

  private _bPicked = false;
  private readonly _onDragged = new Remarks(DRAGGED);

  /** Figure, cat, and below her the open door with the hero. */
  override get winView(): WinView {
    return { at: this.cat.node, above: -133, width: 860 };
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.tieUp();
    this._beckon();
    registerTouchHandler(this.nodeKnot, this.onTouchKnot, this);
    this.registerListeners({ MSG_ON_KEY_DOWN: this.onMsgKeyDown });
  }

  /** Until one of them has been tapped, the balls show that they can be. */
  private _beckon(): void {
    if (this._bPicked) return;
    this.wave(1.15);
    this.runAction(
      seq(
        delay(BECKON),
        call(() => this._beckon()),
      ),
    );
  }

  protected override explainTaps(): void {
    this._onDragged.by(this.nodeRole);
  }

  protected override comment(left: number, before: number): void {
    if (left === before) remark(this.nodeRole, '换了个寂寞……');
    else if (left > before) this.gloat(BESIDE_CAT);
    else super.comment(left, before);
  }

  onMsgKeyDown(key: string): void {
    if (WALKING_KEYS.includes(key)) this._explain();
  }

  onTouchKnot(event: EventTouchEx): void {
    if (event.isClick() || event.isPull()) this._explain();
  }

  private _explain(): void {
    if (this._bGameSuc) return;
    remark(this.nodeRole, '门被缠住了，先解开毛线', undefined, { about: this.nodeKnot });
  }

  playPointAni(point: Node): void {
    this._bPicked = true;
    point.runAction(forever(seq(fadeTo(BLINK, 100), fadeTo(BLINK, 255))));
  }

  stopPointAni(point: Node): void {
    point.stopAllActions();
    point.opacity = 255;
    point.scale = 1;
  }

  protected override celebrate(): void {
    super.celebrate();
    const { nodeRole: hero, nodeDoor: door } = this;
    const open = call(() => door.doOpen());
    this.nodeKnot.runAction(fadeOut(0.2));
    hero.getComponent(Skeleton)?.setAnimation('walk');
    hero.runAction(seq(delay(0.15), open, moveTo(WALK, door.node.x, door.node.y), fadeOut(0.2)));
  }

  /** He comes out again to dance. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeRole: hero } = this;
    hero.getComponent(Skeleton)?.setAnimation('dance');
    hero.runAction(fadeIn(0.2));
  }
}
