import { all, call, meanwhile, moveTo, on, rotateBy, scaleTo, seq, until } from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameWaterMaker2 } from '@/level/components/GameWaterMaker2';
import {
  appear,
  cutScene,
  type Draggable,
  dragAndDrop,
  lockHero,
  lose,
  pose,
  say,
  setBodily,
  sound,
  vanish,
} from '@/level/kit';
import { flood, hopAshore, POOL } from '@/sets/pool';

/** From the door's foot: what lies to the right and between these heights is sucked in, however far away. */
const SUCTION = { right: 20, below: 10, above: 200, sound: 193 };
/** Height of the door below which it gets hold of the water, and seconds until the pool is full. */
export const FLOOD = { from: 15, seconds: 3 };
/** Seconds between two drops of the tap. */
const DRIP = 1;

/** 浮力太大. The tap only drips. The open door above the pool sucks the water up, if it hangs low enough; and the hero as well. */
export class map542 extends mapBase {
  nodeDoorEnd = bind();
  nodeDoorFalse = bind();
  nodeDoorFalseSpine = bind(GameDoor);
  nodeGroudUp = bind();
  nodePoolFront = bind();
  nodeSaizi = bind();
  nodeSpout = bind();
  nodeWaterBegin = bind(GameWaterMaker2);
  nodeWaterRoot = bind();
  nodeXL = bind();

  private _bXi = false;
  private _drag: Draggable = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const door = this.nodeDoorFalse;
    this.nodeWaterBegin.generateSpacing = DRIP;
    this.controls.onFirstMove(() => this.tryPlayJump());
    this._drag = dragAndDrop(door, {
      threshold: 15,
      axis: 'y',
      bounds: { bottom: POOL.rim, top: door.y },
      miss: 'stay',
      onTap: () => this.onTouchDoorFalse(),
    });
  }

  tryPlayJump(): void {
    cutScene(this, hopAshore(this.nodeDoorEnd));
  }

  onTouchDoorFalse(): void {
    const { nodeDoorFalse: door, nodeDoorFalseSpine: leaf } = this;
    if (leaf.bOpened) return;
    leaf.doOpen();
    cutScene(
      this,
      appear(this.nodeXL),
      sound(SUCTION.sound),
      until(() => door.y < FLOOD.from),
      call(() => this.onMsgGameWater()),
    );
  }

  onMsgGameWater(): void {
    const { nodeSpout: spout, nodeWaterBegin: tap } = this;
    this._drag.destroy();
    cutScene(
      this,
      appear(spout),
      flood([this.nodeGroudUp, this.nodeWaterRoot, this.nodePoolFront], FLOOD.seconds),
      vanish(spout, this.nodeXL),
      call(() => {
        this.nodeDoorFalseSpine.doClose();
        tap.bOpend = false;
        unregisterTouchHandler(tap.node);
      }),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role || !this.nodeXL.active) return;
    const { nodeDoorFalse: door, nodeRole: hero, nodeSpout: spout } = this;
    spout.height = door.y + spout.y - this.nodeWaterRoot.y + 20;
    const height = hero.y - door.y;
    const isCaught =
      hero.x > door.x + SUCTION.right && height > -SUCTION.below && height < SUCTION.above;
    if (isCaught && !this._bXi) this._suckIn();
  }

  private _suckIn(): void {
    const { nodeDoorFalse: door, nodeRole: hero } = this;
    this._bXi = true;
    this._drag.enabled = false;
    this._role.spineRef.y = -35;
    setBodily(hero, false);
    cutScene(
      this,
      lockHero(),
      pose(hero, 'flung'),
      on(hero, all(seq(moveTo(0.5, door.x, door.y + 62), scaleTo(0.5, 0)), rotateBy(1, 720))),
      meanwhile(say(door, '嗝~\n不是故意的……', { hold: 1.2 })),
      lose(),
    );
  }
}
