/*
 * Puts a gate before each pad, so that a press only gets through if the pad's lock holds the key.
 * A tap on the door brings the key out and drops it to the floor, from where it can be dragged
 * onto a lock. That lock is swapped for the one shared open lock, and touching this shuts it again
 * and throws the key back down. `_curLock` says which pad works, and `_bKeyLies` whether the key
 * may be dragged; it turns true only when a fall or hop has ended, so every way of moving the key
 * ends in `_land`.
 */
import {
  type Action,
  BlockTouches,
  backOut,
  call,
  delay,
  easeIn,
  jumpTo,
  later,
  moveTo,
  type Node,
  on,
  put,
  scaleTo,
  tweenTo,
} from '@/engine';
import { bind, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import {
  appear,
  cutScene,
  dragAndDrop,
  onTapOrPull,
  play,
  rattle,
  remark,
  sound,
  vanish,
} from '@/level/kit';
import type { PadKey } from '@/level/scene/Pads';

const UNLOCK_SOUND = 271;
/** Where the key lies, and the px/s at which it falls there. */
const FLOOR = -125;
const FALL_SPEED = 400;
/** Pixels by which the open lock rises, out of the thumb's way. */
const ASIDE = 84;
/**
 * Ties a pad's key in `controls.walking` to the chains drawn on that pad.
 */
interface Lock {
  move: PadKey;
  node: Node;
}

/** 寸步难行 All pads are in chains. The exit has a key in it, and that opens one of them at a time. */
export class map530 extends mapBase {
  nodeDoorEnd = bind(GameDoorEnd);
  nodeKey = bind();
  nodeKeyInWindow = bind();
  nodeLeftLock = bind();
  nodeRightLock = bind();
  nodeJumpLock = bind();
  nodeOpenLock = bind();
  nodeLockSpine = bind();
  nodeLockTouchArea = bind();

  private _locks: Lock[] = [];
  /** Holds the key, and is the only open one. */
  private _curLock: Lock | null = null;
  /**
   * Where the last drag began; the key goes back there if it is let go at floor level or lower.
   */
  private _lastKeyPos = { x: 0, y: 0 };
  /**
   * False in the window, in the air and in a lock, which keeps the key from being dragged there.
   */
  private _bKeyLies = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._locks = [
      { move: 'left', node: this.nodeLeftLock },
      { move: 'right', node: this.nodeRightLock },
      { move: 'jump', node: this.nodeJumpLock },
    ];
    // The gates are built before `steer` is called, so each one still reads the pad's own handlers
    // and wraps them.
    this.controls.steer(
      Object.fromEntries(this._locks.map((lock) => [lock.move, this._gate(lock)])),
    );
    this.nodeLockTouchArea.addComponent(BlockTouches);
    // Who pulls at the key in the lock means the same as who taps it.
    registerTouchHandler(this.nodeLockTouchArea, (event) => {
      if (event.isClick() || event.isPull()) this.onTouchLock();
    });
    onTapOrPull(this.nodeDoorEnd.node, () => this.onTouchDoorEnd());
    this._makeKeyLoose();
  }

  /** Pad and key alike only rattle a lock that is shut. */
  private _gate(lock: Lock) {
    // `_curLock` is compared at each press and not when the gate is built, so one gate serves for
    // the whole level. `end` is passed on as it is: letting go must get through even if the lock
    // has shut in the meantime.
    const { begin, end } = this.controls.walking[lock.move]!;
    const refuse = () => {
      rattle(lock.node, undefined, 8);
      remark(this.nodeRole, this._curLock ? '钥匙还插在那把锁上' : '锁死了，按不动也拖不走');
    };
    return { begin: () => (lock === this._curLock ? begin!() : refuse()), end };
  }

  // --- the key

  onTouchDoorEnd(): void {
    const { nodeDoorEnd: door, nodeKey: key } = this;
    door.doOpen();
    // The key starts at scale 0 in front of the door and grows while the door is open. The door
    // shuts before the fall begins.
    cutScene(
      this,
      on(key, put({ x: door.node.x, y: door.node.y + 30, scale: 0 })),
      vanish(this.nodeKeyInWindow),
      appear(key),
      on(key, delay(0.3), scaleTo(0.3, 1)),
      call(() => door.doClose()),
      this._land(tweenTo(0.5, { y: FLOOR }).ease(easeIn(1.5))),
    );
  }

  private _makeKeyLoose(): void {
    const { nodeKey: key } = this;
    dragAndDrop(key, {
      when: () => this._bKeyLies,
      targets: this._locks.map((lock) => ({
        at: lock.node,
        again: true,
        // The targets are the shut locks' own nodes, so the lock that was hit comes along in the
        // closure and needs no lookup.
        onDrop: () => this.openLock(lock),
      })),
      miss: 'stay',
      onStart: () => (this._lastKeyPos = { x: key.x, y: key.y }),
      onMiss: () => this._dropKey(),
    });
  }

  /**
   * Let go above the floor, the key falls, and the time grows with the height: from y 75 it is 200
   * px, thus 0.5 seconds. At the floor or below there is nothing to fall, so it hops back to where
   * the drag began.
   */
  private _dropKey(): void {
    const height = this.nodeKey.y - FLOOR;
    const { x, y } = this._lastKeyPos;
    const fall = () => tweenTo(height / FALL_SPEED, { y: FLOOR }).ease(easeIn(1.5));
    this._bKeyLies = false;
    cutScene(this, this._land(height > 0 ? fall() : jumpTo(0.3, x, y, 50)));
  }

  /**
   * Any `way` will do, as long as it brings the key to rest; the flag is set after it and not
   * before.
   */
  private _land(way: Action): Action {
    return on(
      this.nodeKey,
      way,
      call(() => (this._bKeyLies = true)),
    );
  }

  // --- the locks

  openLock(lock: Lock): void {
    const { nodeOpenLock: open, nodeLockTouchArea: area } = this;
    this._curLock = lock;
    this._bKeyLies = false;
    // Taking over the parent as well makes the position local to the pad, so that the later moves
    // to (0, `ASIDE`) and back to (0, 0) fit each of the three.
    open.parent = lock.node.parent;
    open.position = lock.node.position;
    cutScene(
      this,
      sound(UNLOCK_SOUND),
      vanish(this.nodeKey, lock.node, area),
      appear(open),
      play(this.nodeLockSpine, 'open', 'idle02'),
      on(open, moveTo(0.5, 0, ASIDE).ease(backOut)),
      appear(area),
    );
  }

  /**
   * The reverse of `openLock`: the lock closes, sinks back onto the pad and gives way to the
   * chains. Until `shut` runs, the pad still counts as open.
   */
  onTouchLock(): void {
    const { nodeOpenLock: open, nodeKey: key } = this;
    const lock = this._curLock!;
    const shut = () => {
      // World coordinates, since chains and key have different parents. The key is anchored at its
      // foot, so half its height is taken off to centre it on the lock.
      const { x, y } = lock.node.worldPosition;
      this._curLock = null;
      // Ends a walk that is still held, as the pad's gate now refuses only new presses.
      this.controls.releaseAll();
      key.worldPosition = { x, y: y - key.height / 2 };
    };
    // `later` puts off reading `key.x` until `shut` has moved the key. Read while the scene is
    // being built, it would be the x from before.
    cutScene(
      this,
      vanish(this.nodeLockTouchArea),
      play(this.nodeLockSpine, 'close', 'idle'),
      on(open, delay(0.7), moveTo(0.3, 0, 0)),
      vanish(open),
      appear(lock.node, key),
      call(shut),
      later(() => this._land(jumpTo(0.3, key.x, FLOOR, 50))),
    );
  }
}
