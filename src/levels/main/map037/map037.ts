import { all, call, delay, jumpTo, moveTo, type Node, Skeleton, scaleTo, seq } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, type TouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, hit, Speech, say, startOver } from '@/level/kit';
import type { vGameScene } from '@/level/scene/vGameScene';
import { mgrSound } from '@/shell/sound/mgrSound';
import { SwingDoor } from './SwingDoor';

const SOUND = { in: 120, out: 121 };
/** px/s */
const SPEED = 500;
/** How far he runs to either side of the hut. */
export const TRACK = 208;
/** Heights of the thief's middle inside and outside, and of the key below it. */
export const HEIGHT = { inside: -70, outside: -85, key: -20 };
/** Pixels beside the middle of the hut from which the hero drives him away. */
const NEAR = 30;

/** px/s at which the hero bounces off the thief he has caught: whoever lands on him would hide him. */
const BOUNCE = { x: 160, y: 330 };

/** The hero is above him when he says that. */
export const OUT_OF_THE_WAY = { below: true };

/** Which way the thief runs: not at all, right, left. */
type Direction = 0 | 1 | 2;

/**
 * 抓住小偷 The thief snatches the key from under the hero's nose. While the hero climbs over the hut, he slips through
 * it and away by the door on the left. A shut door on his way leaves him nowhere to run.
 */
export class map037 extends mapBase<vGameScene> {
  nodeDoorFalse = bind();
  nodeKey = bind();
  nodeKeyParent1 = bind();
  nodeMenSpine = bind(GameDoor);
  nodeMid = bind();
  nodeMonster = bind();
  nodePos1 = bind();
  nodeTouchLeft = bind();
  nodeTouchRight = bind();
  nodeBubble = bind(Speech);

  _bTrigPos1 = false;
  _monsterDir: Direction = 0;
  _bFearMonster = false;
  _bHoldDoorLeft = false;
  _bHoldDoorRight = false;
  _bRunAway = false;
  private _bKeyTaked = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.keyTaked]]: this.onMsgGameKeyTaked });
  }

  onMsgGameKeyTaked(): void {
    this._bKeyTaked = true;
    this.nodeKey.parent = this.nodeKeyParent1;
    const side = Math.sign(this.nodeRole.x - this.nodeMonster.x);
    this._role.setSpeed({ x: side * BOUNCE.x, y: BOUNCE.y });
    cutScene(this, hit(this.nodeMonster), say(this.nodeMonster, '抢、抢劫啊！', OUT_OF_THE_WAY));
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._bRunAway && this._canEscape) this.doRunAway();
    if (!this._bRunAway) this.doMonsterMove(dt);
    const { x } = this.nodeRole;
    if (!this._bTrigPos1 && x >= this.nodePos1.x) this.monsterFirstTake();
    if (!this._bFearMonster) return;
    if (x > this.nodeMid.x + NEAR) this._monsterDir = 2;
    else if (x < this.nodeMid.x - NEAR) this._monsterDir = 1;
  }

  /** He has left the hut to the left, and the door there is near. */
  private get _canEscape(): boolean {
    const { nodeMonster: thief, nodeDoorFalse: door } = this;
    const half = (thief.width / 2) * thief.scaleX;
    const isNear = door.x > -TRACK - door.width / 2 - half;
    return isNear && thief.x < this._walls.left - half;
  }

  private get _walls(): { left: number; right: number } {
    const { anchorX, width } = this.nodeMid;
    return { left: -anchorX * width, right: (1 - anchorX) * width };
  }

  /** He is quicker at the key than the hero, and from then on on his guard. */
  monsterFirstTake(): void {
    this._bTrigPos1 = true;
    this._monsterDir = 1;
    const seconds = (TRACK - this.nodeMonster.x) / SPEED;
    cutScene(
      this,
      delay(seconds),
      call(() => this._beAfraid()),
    );
  }

  private _beAfraid(): void {
    this._bFearMonster = true;
    registerTouchHandler(this.nodeTouchLeft, this.touchLeft, this);
    registerTouchHandler(this.nodeTouchRight, this.touchRight, this);
  }

  touchLeft: TouchHandler = (event) => {
    this._bHoldDoorLeft = this._holdDoor(this.nodeTouchLeft, event);
  };

  touchRight: TouchHandler = (event) => {
    this._bHoldDoorRight = this._holdDoor(this.nodeTouchRight, event);
  };

  private _holdDoor(door: Node, { name }: EventTouchEx): boolean {
    const isHeld = name === 'began' || name === 'moved';
    door.getComponentInChildren(SwingDoor)!.hold(isHeld);
    return isHeld;
  }

  doMonsterMove(dt: number): void {
    const { nodeMonster: thief } = this;
    const before = thief.x;
    if (this._monsterDir !== 0) this._run(SPEED * dt);
    this._animate(thief.x === before ? 'idle' : 'walk');
    const { left, right } = this._walls;
    const half = (thief.width / 2) * thief.scaleY;
    const isInside = thief.x > left - half && thief.x < right + half;
    thief.y = isInside ? HEIGHT.inside : HEIGHT.outside;
    if (this._bFearMonster && !this._bKeyTaked) {
      this.nodeKey.setPosition(thief.x, thief.y + HEIGHT.key);
    }
  }

  private _run(step: number): void {
    const { nodeMonster: thief } = this;
    const ahead = this._monsterDir === 1 ? 1 : -1;
    thief.scaleX = -ahead * thief.scaleY;
    const [entry, exit] = this._doorsAhead(ahead);
    const isBefore = (place: number) => (place - thief.x) * ahead >= 0;
    const shut = [entry, exit].find((door) => door.held && isBefore(door.x));
    const end = shut?.x ?? TRACK * ahead;
    const x = thief.x + ahead * Math.min(step, (end - thief.x) * ahead);
    const passes = (place: number) => isBefore(place) && (x - place) * ahead > 0;
    if (passes(entry.x)) mgrSound.play(SOUND.in);
    if (passes(exit.x)) mgrSound.play(SOUND.out);
    thief.x = x;
  }

  /** Where his middle is when he touches each door, in the order in which he comes to them. */
  private _doorsAhead(ahead: number): { x: number; held: boolean }[] {
    const half = (this.nodeMonster.width / 2) * this.nodeMonster.scaleY * ahead;
    const left = { x: this._walls.left - half, held: this._bHoldDoorLeft };
    const right = { x: this._walls.right - half, held: this._bHoldDoorRight };
    return ahead > 0 ? [left, right] : [right, left];
  }

  private _animate(name: string): void {
    const figure = this.nodeMonster.getComponentInChildren(Skeleton)!;
    if (figure.currentAnimation !== name) figure.setAnimation(name, true);
  }

  doRunAway(): void {
    const { nodeMonster: thief, nodeDoorFalse: door, nodeMenSpine } = this;
    this._bRunAway = true;
    if (!this._bKeyTaked) this.nodeKey.active = false;
    nodeMenSpine.doOpen();
    const run = moveTo(Math.abs(door.x - thief.x) / SPEED, door.x, thief.y);
    const slipIn = all(jumpTo(0.3, door.x, thief.y, 20), scaleTo(0.3, 0));
    thief.runAction(
      seq(
        run,
        slipIn,
        call(() => this._mock()),
      ),
    );
  }

  /** With the key gone there is nothing left but to begin anew. */
  private _mock(): void {
    if (this._bKeyTaked) return;
    this.nodeBubble.say(startOver('一路畅通~\n钥匙归我，重来吧！'));
  }
}
