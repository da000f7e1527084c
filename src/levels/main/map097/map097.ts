import {
  all,
  call,
  clone,
  delay,
  destroySelf,
  fadeOut,
  forever,
  later,
  moveBy,
  moveTo,
  on,
  put,
  rotateBy,
  seq,
  tweenTo,
} from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  animate,
  appear,
  cutScene,
  face,
  lockHero,
  lose,
  onTap,
  play,
  sound,
  wear,
  win,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { meltInHand } from './iceCream';
import { slideOnSwipe } from './Sofa';

/** Seconds for which she bears a unit that was switched on by hand. */
const PATIENCE = 3;
const SOUND = { beep: 216, angry: 215, water: 127, take: 120 };

/** 女朋友想降温 Ice cream melts, water is too much, and nobody slaps an air conditioner. Its remote is behind the sofa. */
export class map097 extends mapBase {
  nodeRoleGirl = bind();
  nodeGirlArea = bind();
  nodeAirCondition = bind();
  nodeAirConditionClose = bind();
  nodeAirConditionOpen = bind();
  nodeAirConditonAir = bind();
  nodeAirConditionSwitch = bind();
  nodeAirConditionSignal = bind();
  nodeWaterSwitch = bind();
  nodeWaterMask = bind();
  nodePenQuanSpine = bind();
  nodeIceCreamPos = bind();

  _bAirConditionOpen = false;
  _bClickWaterSwitch = false;
  _bEnd = false;
  _bOwnedIceCream = false;
  _bHasRemote = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    onTap(this.nodeAirCondition, () => this._bEnd || this.onTouchAirCondition());
    onTap(this.nodeAirConditionSwitch, () => this._bEnd || this.onTouchAirConditionSwitch());
    onTap(this.nodeWaterSwitch, () => this._bEnd || this.onTouchWaterSwitch());
    slideOnSwipe(this.nodeRoleGirl, this.nodeGirlArea, () => !this._bEnd);
    const blow = call(() => this._blow());
    this.runAction(forever(seq(delay(1), blow)));
    cutScene(this, face(this.nodeRole, 'left'));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  // --- the air conditioner

  onTouchAirCondition(): void {
    const { nodeRoleGirl: girl } = this;
    const bOn = !this._bAirConditionOpen;
    mgrSound.play(SOUND.beep);
    this._bAirConditionOpen = this.nodeAirConditionOpen.active = bOn;
    this.nodeAirConditionClose.active = !bOn;
    animate(girl, bOn ? 'shafa_re' : 'shafa_idle');
    if (bOn && this._bHasRemote) this._coolDown();
    else if (bOn) this._growAngry();
  }

  onTouchAirConditionSwitch(): void {
    const { nodeAirConditionSwitch: remote } = this;
    unregisterTouchHandler(remote);
    this._bHasRemote = true;
    cutScene(
      this,
      sound(SOUND.take),
      wear(this.nodeRole, remote, 'chegngan1', { angle: 30, x: -10, y: 12, scale: 0.62 }),
    );
    if (this._bAirConditionOpen) this._coolDown();
  }

  private _blow(): void {
    if (!this._bAirConditionOpen || this._bHasRemote) return;
    const air = this.nodeAirCondition.addChild(clone(this.nodeAirConditonAir));
    air.active = true;
    air.runAction(seq(all(moveBy(0.5, 0, -60), fadeOut(0.5)), destroySelf()));
  }

  /** However often he switches it off and on meanwhile. */
  private _growAngry(): void {
    const isUpset = () => this._bAirConditionOpen && !this._bHasRemote && !this._bEnd;
    const loseTemper = [
      call(() => (this._bEnd = true)),
      sound(SOUND.angry),
      play(this.nodeRoleGirl, 'shafa_shengqi'),
      lose(0.5),
    ];
    cutScene(
      this,
      delay(PATIENCE),
      later(() => (isUpset() ? loseTemper : null)),
    );
  }

  private _coolDown(): void {
    const { nodeAirConditionSignal: signal, nodeAirCondition: unit, nodeRole: hero } = this;
    this._bEnd = true;
    const angle = (Math.atan2(hero.x - unit.x, unit.y - hero.y) * 180) / Math.PI;
    cutScene(
      this,
      lockHero(),
      face(hero, unit),
      sound(SOUND.beep),
      appear(signal),
      on(
        signal,
        put({ x: hero.x, y: hero.y + 50, angle }),
        moveTo(0.5, unit.x, unit.y),
        fadeOut(0.3),
      ),
      play(this.nodeRoleGirl, 'shafa_idle'),
      win(),
    );
  }

  // --- what doesn't help

  onTouchWaterSwitch(): void {
    const { nodeRoleGirl: girl, nodePenQuanSpine: jet } = this;
    const bSecond = this._bClickWaterSwitch;
    this._bClickWaterSwitch = true;
    cutScene(
      this,
      sound(SOUND.water),
      appear(jet),
      play(jet, 'pqchuxian', 'pq01t03', 'pq03'),
      on(this.nodeWaterSwitch, rotateBy(0.3, -180)),
    );
    if (!bSecond) return;
    this._bEnd = true;
    this.nodeWaterMask.angle = 90;
    cutScene(
      this,
      on(jet, tweenTo(0.2, { scaleX: 0.6, scaleY: 2 })),
      on(girl, tweenTo(0.1, { x: -mgrDirector.fullWidth / 2 - 200 })),
      lose(),
    );
  }

  onMsgGameMap1(): void {
    if (this._bOwnedIceCream) return;
    this._bOwnedIceCream = true;
    cutScene(
      this,
      meltInHand(this.nodeRole, this.nodeIceCreamPos),
      call(() => (this._bOwnedIceCream = false)),
    );
  }
}
