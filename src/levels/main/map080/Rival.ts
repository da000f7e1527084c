import { call, delay, type Node, on, scaleTo, tweenTo } from '@/engine';
import type { GameDoor } from '@/level/components/GameDoor';
import type { GameKey } from '@/level/components/GameKey';
import { animate, type CutScene, cutScene, GROUND_Y, turnTo, walkTo } from '@/level/kit';

/** Where he runs to, and at how many px/s. */
const AWAY = 2560;
const SPEED = 400;
/** Heights of the key: on the ground, on his head, and on his head while he rides. */
const KEY = { lying: GROUND_Y + 30, walking: GROUND_Y + 118, riding: GROUND_Y + 168 };
/** Runs off with the key. On a unicycle he can only do what the hero does. */
export class Rival {
  /** He has the key. */
  _bKeyFollow = false;
  /** Pixels that he rides ahead of the hero; null on foot, and once he is thrown. */
  _followDeltaX: number | null = null;
  /** He is down for good. */
  _bEnd = false;
  private _run: CutScene | null = null;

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

  fall(): void {
    this._bEnd = true;
    animate(this.node, 'daodi1', 'daodi2');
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
