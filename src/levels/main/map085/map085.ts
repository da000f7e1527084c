import {
  all,
  call,
  clone,
  delay,
  destroySelf,
  fadeOut,
  fadeTo,
  forever,
  put,
  rotateTo,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, passTry } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Rotor } from './Fan';

/** Seconds from one gust to the next; the pixels that it sweeps, and in how many seconds. */
const GUST = { every: 1, way: 1280, seconds: 1.5 };
/** Newtons for one step, growing from nothing at one x to all of it at the other. */
const PUSH = { force: 500, from: -425, to: 450 };
/** Pixels that the first drag takes to move the view, and how far the camera goes. */
const PAN = { threshold: 100, most: 320 };
const WIND_SOUND = 193;
const SWITCH_SOUND = 190;

/** 迎风而上. Nobody walks against these fans. Their cable leads off the screen, and the view can be pulled after it. */
export class map085 extends mapBase {
  nodeBg = bind();
  nodeDoorEnd = bind();
  nodePlants = bind();
  nodeWind = bind();
  nodeWindParent2 = bind();
  nodeWindSprite1 = bind(Rotor);
  nodeWindSprite2 = bind(Rotor);
  nodeSwitch = bind();
  nodeSwitchSprite = bind();
  nodeSwitchPaticel = bind();

  _bMoved = false;
  _bSwitchClosed = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeBg, this.onTouchBg, this);
    registerTouchHandler(this.nodeSwitch, this.onTouchSwitch, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    const beat = call(() => (this._bSwitchClosed ? this._rest() : this._blow()));
    cutScene(this, forever(seq(beat, delay(GUST.every))));
  }

  private get _fans(): Rotor[] {
    return [this.nodeWindSprite1, this.nodeWindSprite2];
  }

  // --- the wind

  private _blow(): void {
    const gust = this.nodeWindParent2.addChild(clone(this.nodeWind));
    const sweep = tweenTo(GUST.seconds, { x: -GUST.way });
    gust.opacity = 0;
    gust.active = true;
    gust.runAction(seq(all(fadeTo(0.3, 150), sweep), destroySelf()));
    mgrSound.play(WIND_SOUND);
    for (const fan of this._fans) fan.flip();
    for (const plant of this.nodePlants.children) {
      const arrival = ((this.nodeWindParent2.x - plant.x) / GUST.way) * GUST.seconds;
      plant.runAction(seq(delay(arrival), rotateTo(0.15, 14), rotateTo(0.6, 0)));
    }
  }

  private _rest(): void {
    for (const fan of this._fans) fan.rest();
  }

  /** A gust has reached the hero. */
  onMsgGameMap1(): void {
    const share = Tools.clampf((this.nodeRole.x - PUSH.from) / (PUSH.to - PUSH.from), 0, 1);
    this._role._body.applyForce({ x: -PUSH.force * share, y: 0 });
  }

  override leftBegin(): void {
    this._keepDrift(() => super.leftBegin());
  }

  override rightBegin(): void {
    this._keepDrift(() => super.rightBegin());
  }

  /** A first step stops him dead; here that would let tapped pads beat the wind. */
  private _keepDrift(step: () => void): void {
    if (!this._role) return;
    const speed = { ...this._role.velocity };
    step();
    this._role.setSpeed(speed);
  }

  // --- fingers

  onTouchBg(event: EventTouchEx): void {
    const camera = this.getCameraNode();
    const way = Math.abs(event.getLocationX() - event.getStartLocation().x);
    this._bMoved ||= event.name === 'moved' && way >= PAN.threshold;
    if (event.isClick() || !this._bMoved) passTry(event);
    if (event.name !== 'moved' || !this._bMoved) return;
    camera.x = Tools.clampf(camera.x - event.getDeltaX(), 0, PAN.most);
  }

  /** The lever is tapped or pulled; who pulls the box sideways wants to look on. */
  onTouchSwitch(event: EventTouchEx): void {
    const [from, to] = [event.getStartLocation(), event.getLocation()];
    const bDown = Math.abs(to.y - from.y) > Math.abs(to.x - from.x);
    if (event.isClick() || (event.isPull() && bDown)) this._throwSwitch();
    else this.onTouchBg(event);
  }

  private _throwSwitch(): void {
    this._bSwitchClosed = !this._bSwitchClosed;
    this.nodeSwitchSprite.scaleY *= -1;
    mgrSound.play(SWITCH_SOUND);
    if (this._bSwitchClosed) this._spark();
    else for (const fan of this._fans) fan.run();
  }

  private _spark(): void {
    const sparks = this.nodeSwitchPaticel;
    sparks.stopAllActions();
    sparks.runAction(
      seq(
        put({ scale: 0, opacity: 255 }),
        scaleTo(0.3, 1),
        delay(0.3),
        call(() => this._role.setHorizontalZero()),
        fadeOut(0.3),
      ),
    );
  }
}
