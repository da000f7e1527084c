import {
  all,
  backOut,
  call,
  clone,
  delay,
  destroySelf,
  fadeOut,
  forever,
  meanwhile,
  moveBy,
  moveTo,
  on,
  put,
  rotateBy,
  scaleTo,
  seq,
  tweenTo,
  until,
} from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  animate,
  appear,
  type CutScene,
  cutScene,
  face,
  fling,
  hush,
  lockHero,
  lose,
  onTap,
  overlaps,
  play,
  remark,
  say,
  sound,
  TRIED,
  thinkBack,
  vanish,
  wear,
  win,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { mgrSound } from '@/shell/sound/mgrSound';
import { meltInHand } from './iceCream';
import { SOFA, slideOnSwipe } from './Sofa';

/** Seconds for which she bears a unit that was switched on by hand. */
const PATIENCE = 3;
/** Pixels of the thermometer's column: as it is, while the unit blows for nothing, and when she is content. */
const MERCURY = { hot: 112, cooler: 62, cool: 24 };
const SOUND = { beep: 216, angry: 215, water: 127, take: 120 };

/** 女朋友想降温 Ice cream melts, water is too much, and nobody slaps an air conditioner. Its remote is behind the sofa. */
export class map097 extends mapBase {
  nodeRoleGirl = bind();
  nodeRoleGirlSpine = bind();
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
  nodeThermometer = bind();
  nodeMercury = bind();
  nodeHeat = bind();
  nodeHeart = bind();

  _bAirConditionOpen = false;
  _bClickWaterSwitch = false;
  _bEnd = false;
  private _bHasRemote = false;
  private _anger: CutScene | null = null;
  private _iceCream: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    onTap(this.nodeAirCondition, () => this._bEnd || this.onTouchAirCondition());
    onTap(this.nodeAirConditionSwitch, () => this._bEnd || this.onTouchAirConditionSwitch());
    onTap(this.nodeWaterSwitch, () => this._bEnd || this.onTouchWaterSwitch());
    this.nodeIceCreamPos.on(TRIED, () => remark(this.nodeRole, '雪糕得走过去拿'));
    this.nodeThermometer.on(TRIED, () => remark(this.nodeRoleGirl, '四十度！我都快成温泉蛋了'));
    this.find('window')!.on(TRIED, () => remark(this.nodeRole, '外面更热，不能开窗'));
    slideOnSwipe(this.nodeRoleGirl, this.nodeGirlArea, () => !this._bEnd);
    this.runAction(
      forever(
        seq(
          delay(1),
          call(() => this._blow()),
        ),
      ),
    );
    cutScene(
      this,
      face(this.nodeRole, 'left'),
      delay(0.6),
      say(this.nodeRoleGirl, '好热啊！', { hold: 1.4 }),
    );
    if ((sceneOf(this).context.losses ?? 0) > 1) thinkBack(this, '遥控器准是又\n掉沙发后面了');
    this._askAtTheRemote();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this._takeIceCream,
      [GameMsgStrs[GameMsgIds.map2]]: this._comeToHer,
    });
  }

  /** He may switch it on from afar. */
  override get winView(): WinView {
    return { at: this.nodeRoleGirl, above: 110, width: 820 };
  }

  // --- the air conditioner

  onTouchAirCondition(): void {
    const { nodeRoleGirl: girl } = this;
    const bOn = !this._bAirConditionOpen;
    mgrSound.play(SOUND.beep);
    this._bAirConditionOpen = this.nodeAirConditionOpen.active = bOn;
    this.nodeAirConditionClose.active = !bOn;
    animate(girl, bOn ? 'shafa_re' : 'shafa_idle');
    if (this._anger?.isPlaying) this._anger.stop();
    if (!bOn) this._showHeat(MERCURY.hot, 0.8);
    else if (this._bHasRemote) this._coolDown();
    else this._anger = this._growAngry();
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
    else remark(this.nodeRole, '遥控器到手！');
  }

  /** Walking onto it doesn't pick it up, so he says what does. */
  private _askAtTheRemote(): void {
    const { nodeAirConditionSwitch: remote, nodeRole: hero } = this;
    cutScene(
      this,
      until(() => this.nodeRoleGirl.x === SOFA.aside && overlaps(hero, remote)),
      call(() => this._bHasRemote || this._bEnd || remark(hero, '点它一下，我就捡起来', 2)),
    );
  }

  private _blow(): void {
    if (!this._bAirConditionOpen || this._bHasRemote) return;
    const air = this.nodeAirCondition.addChild(clone(this.nodeAirConditonAir));
    air.active = true;
    air.runAction(seq(all(moveBy(0.5, 0, -60), fadeOut(0.5)), destroySelf()));
  }

  private _showHeat(height: number, seconds: number): void {
    this.nodeMercury.stopAllActions();
    this.nodeMercury.runAction(tweenTo(seconds, { height }));
  }

  /** Her temper heats the room faster than the unit cools it. */
  private _growAngry(): CutScene {
    const { nodeRoleGirl: girl } = this;
    this._showHeat(MERCURY.cooler, PATIENCE / 2);
    return cutScene(
      this,
      meanwhile(say(girl, '别用手拍！遥控器呢？', { hold: PATIENCE / 2 })),
      delay(PATIENCE / 2),
      call(() => this._showHeat(MERCURY.hot, PATIENCE / 2)),
      meanwhile(say(girl, '气得我更热了！', { hold: PATIENCE / 2 })),
      delay(PATIENCE / 2),
      call(() => (this._bEnd = true)),
      sound(SOUND.angry),
      play(girl, 'shafa_shengqi'),
      lose(0.5),
    );
  }

  private _coolDown(): void {
    const { nodeAirConditionSignal: signal, nodeAirCondition: unit, nodeRole: hero } = this;
    this._bEnd = true;
    if (this._anger?.isPlaying) this._anger.stop();
    const angle = (Math.atan2(hero.x - unit.x, unit.y - hero.y) * 180) / Math.PI;
    cutScene(
      this,
      lockHero(),
      hush(this.nodeRoleGirl),
      hush(hero),
      face(hero, unit),
      vanish(this.nodeHeat),
      call(() => this._showHeat(MERCURY.cool, 0.7)),
      meanwhile(on(this.nodeHeart, delay(0.3), scaleTo(0.3, 1.4).ease(backOut))),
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
      bSecond ? play(jet, 'pq03') : play(jet, 'pqchuxian', 'pq01t03', 'pq03'),
      on(this.nodeWaterSwitch, rotateBy(0.3, -180)),
    );
    if (!bSecond) {
      remark(girl, '就这点水？');
      return;
    }
    this._bEnd = true;
    if (this._anger?.isPlaying) this._anger.stop();
    this.nodeWaterMask.angle = 90;
    cutScene(
      this,
      hush(girl),
      on(jet, tweenTo(0.2, { scaleX: 0.6, scaleY: 2 })),
      meanwhile(on(girl, moveBy(0.25, -700, 0))),
      fling(this.nodeRoleGirlSpine, { by: { x: -600, y: 200 }, seconds: 0.5 }),
      lose(0.1),
    );
  }

  private _takeIceCream(): void {
    if (this._iceCream?.isPlaying) return;
    if (!this._bEnd) remark(this.nodeRoleGirl, '雪糕！快，跑起来！');
    this._iceCream = cutScene(
      this,
      meltInHand(this.nodeRole, this.nodeIceCreamPos),
      call(() => this._bEnd || remark(this.nodeRoleGirl, '就给我剩根棍儿？')),
    );
  }

  private _comeToHer(): void {
    if (this._bEnd) return;
    remark(
      this.nodeRoleGirl,
      this._iceCream?.isPlaying ? '都化成汤了，\n别滴我身上！' : '别挤我，更热了！',
    );
  }
}
