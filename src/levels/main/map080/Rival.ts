import { call, delay, type Node, on, scaleTo, tweenTo } from '@/engine';
import type { GameDoor } from '@/level/components/GameDoor';
import type { GameKey } from '@/level/components/GameKey';
import {
  animate,
  type CutScene,
  cutScene,
  GROUND_Y,
  remark,
  say,
  turnTo,
  walkTo,
} from '@/level/kit';

/** Where he runs to, and at how many px/s. */
const AWAY = 2560;
const SPEED = 400;
/** Heights of the key: on the ground, on his head, and on his head while he rides. */
const KEY = { lying: GROUND_Y + 30, walking: GROUND_Y + 118, riding: GROUND_Y + 178 };
/** Of his words while he rides, from his feet. */
const ABOVE_THE_KEY = { x: 0, y: KEY.riding - GROUND_Y + 26 };

/** What he calls to who reaches for him: on foot, on the unicycle once and again, and when he lies there. */
const RETORT = {
  walking: '让让，赶时间！',
  riding: ['骑车要趁早，\n先到先挑~', '哪辆在前头，\n我就骑哪辆！'],
  fallen: '这破车……\n谁摆前头的？',
};

/** Runs off with the key. On a unicycle he can only do what the hero does. */
export class Rival {
  /** He has the key. */
  _bKeyFollow = false;
  /** Pixels that he rides ahead of the hero; null on foot, and once he is thrown. */
  _followDeltaX: number | null = null;
  /** He is down for good. */
  _bEnd = false;
  private _run: CutScene | null = null;
  private _retorts = 0;

  constructor(
    readonly node: Node,
    private readonly _key: GameKey,
  ) {}

  comeOutOf(door: GameDoor): void {
    const { node } = this;
    door.doOpen();
    this._run = cutScene(
      node.parent!,
      delay(0.2),
      on(node, scaleTo(0.2, 1)),
      call(() => door.doClose()),
      walkTo(node, AWAY, { speed: SPEED }),
    );
  }

  rideAheadOf(hero: Node): void {
    this._run?.stop();
    this._followDeltaX = this.node.x - hero.x;
    this._key.node.stopAllActions();
    animate(this.node, 'qiche');
  }

  copy(hero: Node, facing: 1 | -1): void {
    if (this._followDeltaX === null) return;
    this.node.x = hero.x + this._followDeltaX;
    turnTo(this.node, facing);
  }

  boast(): void {
    cutScene(this.node.parent!, say(this.node, '好车不怕扎！', { at: ABOVE_THE_KEY, hold: 2 }));
  }

  retort(): void {
    const { walking, riding, fallen } = RETORT;
    if (this._bEnd) remark(this.node, fallen);
    else if (this._followDeltaX === null) remark(this.node, walking);
    else if (remark(this.node, riding[this._retorts], 1.6, { at: ABOVE_THE_KEY }))
      this._retorts = 1;
  }

  fall(): void {
    this._bEnd = true;
    animate(this.node, 'daodi1', 'daodi2');
    cutScene(this.node.parent!, say(this.node, RETORT.fallen, { hold: 1.6 }));
    if (!this._key.bTake) this._key.node.runAction(tweenTo(0.3, { y: KEY.lying }));
  }

  refreshKey(): void {
    const key = this._key.node;
    if (this._bEnd || this._key.bTake) return;
    if (!this._bKeyFollow && key.x > this.node.x) return;
    if (!this._bKeyFollow) key.runAction(tweenTo(0.3, { y: KEY.walking }));
    this._bKeyFollow = true;
    key.x = this.node.x;
    if (this._followDeltaX !== null) key.y = KEY.riding;
  }
}
