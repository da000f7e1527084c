import {
  BoxCollider,
  call,
  delay,
  fadeIn,
  forever,
  moveBy,
  moveTo,
  on,
  Skeleton,
  scaleTo,
  seq,
  until,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { type CutScene, cutScene, GROUND_Y, remark, say, sound, startOver } from '@/level/kit';
import { DoorlessLevel } from '@/sets/doorless';

/** Where the door hovers, and the px/s at which it gets there. */
export const DOOR_Y = 500;
const DOOR_SPEED = 200;
/** Seconds for which the can has to be held shut. */
const PRESSURE_TIME = 0.5;
const LAUNCH = { height: 550, seconds: 0.45, sound: 107 };
/** Pixels beside and above the can's lid within which the hero goes along. */
const ABOARD = { x: 64, y: 60 };

/** 这关没门吗？ The door of the title grows wings. The can, held shut until the water can't wait, shoots him after it. */
export class map520 extends DoorlessLevel {
  nodeBlossom = bind();
  nodeCan = bind();
  nodeCB = bind();
  nodePQ = bind(Skeleton);

  /** The can has been launched. */
  _bAction = false;
  private _pressure: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.node3, this.onTouchCan, this);
  }

  /** In full bloom it bears a hero. */
  override _onFertilized(): void {
    this._growFlower2(() => (this.nodeBlossom.active = true));
  }

  override _showDoor(): void {
    const { nodeDoorEnd: door, nodeCB: wings } = this;
    const doorway = door.getComponent(BoxCollider)!;
    doorway.enabled = false;
    super._showDoor();
    wings.opacity = 0;
    wings.runAction(fadeIn(0.3));
    const rise = moveTo((DOOR_Y - door.y) / DOOR_SPEED, door.x, DOOR_Y);
    const arrive = call(() => (doorway.enabled = true));
    const hover = forever(seq(moveBy(0.5, 0, 10), moveBy(1, 0, -20), moveBy(0.5, 0, 10)));
    cutScene(this, delay(0.5), on(door, rise), arrive, on(door, hover));
  }

  onTouchCan(event: EventTouchEx): void {
    if (this._bAction || event.name === 'moved') return;
    this._pressure?.stop();
    this.nodeCan.scale = 1;
    if (event.name === 'began') this._swell();
    else if (event.isClick() || event.isPull()) remark(this.nodeRole, '刚鼓起来，又瘪了……');
  }

  private _swell(): void {
    const swell = on(this.nodeCan, scaleTo(PRESSURE_TIME, 1.4, 1.25));
    this._pressure = cutScene(this, swell, call(this._launch.bind(this)));
  }

  private _launch(): void {
    const { node3: can, nodePQ: jet, nodeRole: hero } = this;
    this._bAction = true;
    this.nodeCan.scale = 1;
    jet.node.active = true;
    jet.setAnimation('pq00t03', false);
    jet.addAnimation('pq03', true);
    const bAboard = Math.abs(hero.x - can.x) < ABOARD.x && Math.abs(hero.y - can.y) < ABOARD.y;
    // Faster than any contact could push him.
    if (bAboard) this._role.setSpeed({ x: 0, y: (1.2 * LAUNCH.height) / LAUNCH.seconds });
    cutScene(
      this,
      sound(LAUNCH.sound),
      on(can, moveBy(LAUNCH.seconds, 0, LAUNCH.height)),
      until(() => hero.y < GROUND_Y + 10),
      say(hero, startOver('水壶不下来了……\n重来吧')),
    );
  }
}
