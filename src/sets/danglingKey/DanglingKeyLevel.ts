import { Collider, type Node } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { Remarks } from '@/level/kit/speech/Remarks';
import { remark } from '@/level/kit/speech/remark';
import type { Saying } from '@/level/kit/speech/say';
import { TRIED } from '@/level/touch/AnswersTry';

/** Pixels from the padlock within which a key hangs before it. */
const AT_LOCK = 60;
/** What the door says to a key that comes alone on its balloon. */
const UNTURNED = ['钥匙到了，\n人呢？', '我自己又\n拧不了！'];

/** What it says to those who come without one, and pixels to either side within which one hangs above them. */
const KEYLESS = ['够胆就去\n拿钥匙~', '没钥匙？\n那就没门~'];
const OVERHEAD = 90;

/** Its words hide neither key nor balloon above it. */
const BESIDE: Saying = { at: { x: -60, y: 12 }, toThe: 'left' };

/** A level with a `DanglingKey`: the exit is no way out until the key has flown to it. */
export class DanglingKeyLevel extends mapBase {
  nodeDoorEnd = bind();
  nodeKey = bind();
  nodeKey1 = bind();

  private _bKeyAtLock = false;
  private readonly _unturned = new Remarks(UNTURNED);
  private readonly _keyless = new Remarks(KEYLESS);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
    this._door.on(TRIED, () => this._turnAway());
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.keyOpenDoor]]: this.onMsgGameKeyOpenDoor,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
    });
  }

  private get _door(): Node {
    return this.find('nodeDoorFalse')!;
  }

  /** He walks into it, or a finger pokes it. */
  private _turnAway(): void {
    const isOverhead = Math.abs(this.nodeKey.x - this._door.x) < OVERHEAD;
    if (isOverhead) remark(this._door, '钥匙就在\n头顶上！', 2, BESIDE);
    else this._keyless.by(this._door, 2, BESIDE);
  }

  /** Locked: the exit doesn't feel the hero. */
  init(): void {
    this._exit.enabled = false;
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    const bWasAtLock = this._bKeyAtLock;
    this._bKeyAtLock = this.nodeKey.activeInScene && this._wayToLock < AT_LOCK;
    if (this._bKeyAtLock && !bWasAtLock) this._unturned.by(this._door, 2, BESIDE);
  }

  private get _wayToLock(): number {
    const [key, lock] = [this.nodeKey.worldPosition, this.find('posEnd')!.worldPosition];
    return Tools.distance(key.x, key.y, lock.x, lock.y);
  }

  private get _exit(): Collider {
    return this.nodeDoorEnd.components.find((part) => part instanceof Collider) as Collider;
  }

  onMsgGameKeyOpenDoor(): void {
    this._exit.enabled = true;
  }

  /** The key that dangled becomes the one that flies to the lock. */
  onMsgGameMap1(): void {
    this.nodeKey1.worldPosition = this.nodeKey.worldPosition;
    this.nodeKey1.active = true;
    this.nodeKey1.getComponent(GameKey)!.doTake();
    this.nodeKey.active = false;
  }
}
