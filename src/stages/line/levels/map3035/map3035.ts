import { type Action, call, delay, later, type Node, until } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  AnswersTry,
  type CutScene,
  cutScene,
  hush,
  lose,
  pose,
  puff,
  Retort,
  remark,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import {
  bodyOf,
  holdStill,
  LineLevel,
  letGo,
  showShadow,
  tune,
  type Word,
} from '@/stages/line/kit';

/** px/s and degrees/s */
const LEAP = { linearVelocity: { x: 1000, y: -350 }, angularVelocity: 150 };
const LEAP_SOUND = 132;
/** Seconds after which his leap may be over, and px/s and degrees/s below which it is. */
const LANDED = { after: 2.5, speed: 15, spin: 8 };
/** The seconds are counted above him. */
const UNDER_THE_COUNT = { at: { x: 0, y: 56 }, toThe: 'left' } as const;

/** y below which he has dropped into the gorge. */
const RIM = -150;
/** Of the card: pixels, so wide that it shows the hero and a whole sabre. */
const BOTH = { above: -50, width: 800 };

/** x that he doesn't reach with something over the tip of his blade. */
const SHEATHED = -100;
/** Cosine above which that blade lies in it, or still sways there, and doesn't stand in the air. */
const LEVEL = 0.6;

/**
 * A swordsman comes flying, and whatever stands near the hero is driven into him: the first stroke is as sharp as the
 * blade. It is the sabre that has to be stopped, where it still hangs: it lacks a sheath.
 */
export class map3035 extends LineLevel {
  nodeMonster = bind();

  override advice = ['别挡着我，去管那把刀！', '刀尖上……套个鞘！'];
  override inkling = [0.35, 0.7] as const;
  override taunt = ['CC_nodeMonster', '好刀！就是没有鞘~'] as const;
  override cheer: Word = ['CC_nodeMonster', '刀太长，举不动了……'];
  override bHoldsOut = true;
  private _bargaining: CutScene | null = null;

  override init(): void {
    holdStill(this.nodeMonster);
    cutScene(this, pose(this.nodeRole, 'wuerduo'));
    this.nodeRole.addComponent(AnswersTry);
    this.nodeRole.addComponent(Retort, { line: ['我不听，我不听！', '我在这儿？没人！'] });
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    this.greet(0.8, this.utter(['CC_nodeMonster', '让你先跑三十九米！']));
  }

  override onFirstStroke(stroke: Node): void {
    tune(stroke, { density: 10 });
    this.reportTouch(stroke, GameMsgIds.map1);
    letGo(this.nodeMonster);
    showShadow(this.nodeMonster, false);
    Object.assign(bodyOf(this.nodeMonster), LEAP);
    mgrSound.play(LEAP_SOUND);
    this._bargain();
    this._watchTheGorge();
  }

  private get _bFallen(): boolean {
    return this.nodeMonster.y < RIM;
  }

  /** His words don't stay behind in the sky when he has followed his sabre down there. */
  private _watchTheGorge(): void {
    cutScene(
      this,
      until(() => this._bFallen),
      call(() => {
        this._bargaining?.stop();
        this.cheer = '下面的，还砍吗？';
      }),
      hush(this.nodeMonster),
      this.utter('坑有四十一米！', { open: 0.1 }),
    );
  }

  /** Where his leap has ended, he needs a rest: that is what the countdown is for. */
  private _bargain(): void {
    this._bargaining = cutScene(
      this,
      delay(LANDED.after),
      until(() => this._hasLanded),
      later(() => this._excuse()),
      this.utter('行，我给你数着！', { hold: 1.5 }),
    );
  }

  private get _bSheathed(): boolean {
    const { x, angle } = this.nodeMonster;
    return x < SHEATHED && Math.cos((angle * Math.PI) / 180) > LEVEL;
  }

  private _excuse(): Action {
    const { _bSheathed: bSheathed } = this;
    if (bSheathed) this.cheer = ['CC_nodeMonster', '这刀鞘……还挺合身'];
    const excuse = bSheathed ? '等等，刀拔不出来！' : '等我歇口气再砍！';
    return this.utter(['CC_nodeMonster', excuse, UNDER_THE_COUNT]);
  }

  private get _hasLanded(): boolean {
    const { linearVelocity, angularVelocity } = bodyOf(this.nodeMonster);
    const speed = Math.hypot(linearVelocity.x, linearVelocity.y);
    return (
      !this._bDead && !this._bEnd && speed < LANDED.speed && Math.abs(angularVelocity) < LANDED.spin
    );
  }

  onMsgGameMap1(touch?: TriggerPayload): void {
    const { x, y } = this.nodeRole.worldPosition;
    const bByBlade = touch?.selfCollider?.node === this.nodeMonster;
    this.loseBy(
      call(() => {
        this._bargaining?.stop();
        remark(this.nodeMonster, bByBlade ? '四十米，够得着！' : '谢谢，你的盾真好使！', 2);
      }),
      call(() => puff(this.nodeRole, { x, y: y + 70 }, null)),
      lose(0.5),
    );
  }

  /** The sabre in its sheath is worth more than its tip, and so is the face of its owner. */
  override celebrateWin(): void {
    super.celebrateWin();
    if (this._bSheathed) this.speakOnCard(this.utter(['CC_nodeMonster', '哼，刀鞘比刀还沉！']));
  }

  override get winView(): WinView {
    return this._bFallen ? super.winView : { at: this, ...BOTH };
  }

  override onTimeOverCallback(): void {
    if (!this._bDead) this._role.dropPose();
    super.onTimeOverCallback();
  }
}
