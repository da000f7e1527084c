import {
  type Action,
  all,
  call,
  delay,
  easeIn,
  easeOut,
  forever,
  instantiate,
  Label,
  meanwhile,
  moveTo,
  on,
  rotateTo,
  seq,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import {
  appear,
  cutScene,
  dragAndDrop,
  face,
  fling,
  GROUND_Y,
  getUp,
  hit,
  knockDown,
  play,
  pose,
  Remarks,
  remark,
  say,
  setBodily,
  vanish,
  walkTo,
  win,
  wobble,
} from '@/level/kit';
import { Choices, slidePads } from '@/level/kit/choices';
import { RollingNumber } from '@/level/kit/counter';
import { sceneOf } from '@/level/scene/sceneOf';
import { randomItem } from '@/sets/queue';
import { Contestant } from './Contestant';
import { JUDGES_PLACE, NATURES, PLACES } from './cast';

const FULL_MARKS = 100;
/** Pixels from the bag to who hits it. */
const REACH = 66;
const SOUND = { punch: 173, fury: 172 };
/** Pixels before his number from which who stops there is taken for number 1. */
const NEAR_ENOUGH = 45;
/** The judge's, to who is carried to the machine, the next each time. */
const NO_PUSHING_IN = ['别插队！\n台上三个号才能打', '没号码？\n找个有号的换位置！'];
/** The judge's, to one punch after another: of who is calm, and of who is angry. */
const VERDICTS = {
  calm: ['给它挠痒呢？', '还没热身吧？', '火气不够大啊'],
  angry: ['哟，带着火气！', '谁的脾气更大？'],
};
const WAIT_FOR_CALL = '有号也别抢！\n等下面点到你';
/** Of who is in a temper: aside, the next each time, and in the line-up. */
const FUMING = {
  aside: ['气死我了！\n可惜我没有号码……', '谁跟我换个号？\n我一拳打爆它！'],
  numbered: '火大！\n快派我上场！',
};
/** The judge's, as long as his first contestant isn't there, and the seconds before each. */
const CALLS = { lines: ['1号选手！\n1号在哪儿？', '黄色那位！\n站到1号上来'], every: 3 };
/** The judge's, when the cards have come up. */
const PICK_ONE = '点照片派人！\n点到谁，谁来打';
/** The judge's words: over his head they would seem to be those of the fans behind him. */
const AT_HIS_FEET = { below: true };
/** Who is on the card on which another one is dropped. */
const NOT_BY_PICTURE = '照片是我的，\n想换位置来找本人';
/** What the machine shows after her, in turn, and for how many seconds each. */
const LAST_WORDS = ['好痛', String(FULL_MARKS)];
const BLINK = 1.2;

/** 谁能打到100分 None of those in the line-up. The girl who only watches does, once she is really angry. */
export class map115 extends mapBase {
  nodeMonster = bind();
  nodePlayer = bind();
  nodeJudge = bind();
  nodeGirl = bind();
  nodeAudience = bind();
  nodeShaBao = bind();
  nodeShaBaoAll = bind();
  nodeShaBaoCenter = bind();
  nodeShaBaoWell = bind();
  nodeShaBaoBad = bind();
  labelScore = bind(RollingNumber);
  nodeButtons = bind(Choices);

  /** Who stands in each of the `PLACES`; empty until the hero has come. */
  private _cast: Contestant[] = [];
  /** Somebody is dragged or glides to his place. */
  _bPlayerTouched = false;
  private readonly _noPushingIn = new Remarks(NO_PUSHING_IN);
  private readonly _wantsNumber = new Remarks(FUMING.aside);
  private readonly _punches = { calm: 0, angry: 0 };

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeAudience.children.forEach(randomItem);
    this.nodeButtons.onChoose((slot) => this.onTouchBtnPlayer(slot));
    this._callHim();
  }

  private _callHim(): void {
    const calls = new Remarks(CALLS.lines);
    const next = call(() => {
      if (this._cast.length > 0) return;
      calls.by(this.nodeJudge, 2);
      wobble(this.find('number1')!, null);
    });
    cutScene(this, forever(seq(delay(CALLS.every), next, delay(2))));
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._cast.length === 0 && this.nodeRole && this._hasArrived) this._begin();
  }

  private get _hasArrived(): boolean {
    const missing = PLACES[0] - this.nodeRole.x;
    return missing <= 0 || (missing < NEAR_ENOUGH && !this._role.bMoving);
  }

  private get _isFree(): boolean {
    return this.nodeButtons.isReady && !this._bPlayerTouched;
  }

  private get judgePlayer() {
    return this._cast[JUDGES_PLACE].node;
  }

  private _begin(): void {
    const hero = this.nodeRole;
    this._cast = [
      new Contestant(hero, NATURES.hero),
      new Contestant(this.nodeMonster, NATURES.monster),
      new Contestant(this.nodePlayer, NATURES.player),
      new Contestant(this.nodeJudge, NATURES.judge),
      new Contestant(this.nodeGirl, NATURES.girl),
    ];
    for (const one of this._cast) this._letHandle(one);
    this.cancelUserControl();
    slidePads(sceneOf(this), 'away');
    setBodily(hero, false);
    this.refreshBtns();
    cutScene(
      this,
      pose(hero, 'idle'),
      on(hero, moveTo(0.3, PLACES[0], GROUND_Y)),
      say(this.judgePlayer, '最强拳王赛 现在开始！', AT_HIS_FEET),
      call(() => this.nodeButtons.show()),
      call(() => remark(this.judgePlayer, PICK_ONE, 2.5, AT_HIS_FEET)),
    );
  }

  // --- the line-up

  private _letHandle(one: Contestant): void {
    const others = this._cast.filter((other) => other !== one);
    one.onFume = () => this._fume(one);
    dragAndDrop(one.node, {
      when: () => this._isFree,
      threshold: 20,
      miss: 'stay',
      targets: [
        ...others.map((other) => ({
          at: other.area,
          by: one.area,
          again: true,
          onDrop: () => this.tryChangePos(one, other),
        })),
        {
          at: this.nodeShaBao,
          by: one.area,
          again: true,
          onDrop: () => this._sendBack(one),
        },
        ...this.nodeButtons.node.children.map((card, slot) => ({
          at: card,
          by: one.area,
          again: true,
          onDrop: () => this._refuseCard(one, this._cast[slot]),
        })),
      ],
      onTap: () => this._isFree && one.poke(),
      onStart: () => (this._bPlayerTouched = true),
      onMiss: () => (one.node.x > PLACES[2] ? this._sendBack(one) : this._sendHome(one)),
    });
  }

  tryChangePos(one: Contestant, other: Contestant): void {
    this._cast = this._cast.map((each) => (each === one ? other : each === other ? one : each));
    this._sendHome(one, other);
    this.refreshBtns();
  }

  private _isNumbered(one: Contestant): boolean {
    return this._cast.indexOf(one) < this.nodeButtons.node.children.length;
  }

  private _fume(one: Contestant): void {
    const how = { about: this.nodeShaBao };
    if (this._isNumbered(one)) remark(one.node, FUMING.numbered, 1.4, how);
    else this._wantsNumber.by(one.node, 2, how);
  }

  /** Nobody gets at the machine, or near it, by the player's hand. */
  private _sendBack(one: Contestant): void {
    this._sendHome(one);
    if (this._isNumbered(one)) remark(this.judgePlayer, WAIT_FOR_CALL, 2, AT_HIS_FEET);
    else this._noPushingIn.by(this.judgePlayer, 2, AT_HIS_FEET);
  }

  private _refuseCard(one: Contestant, owner: Contestant): void {
    this._sendHome(one);
    if (one !== owner) remark(owner.node, NOT_BY_PICTURE, 2);
  }

  private _sendHome(...moved: Contestant[]): void {
    const glides = moved.map((one) => {
      const place = this._cast.indexOf(one);
      const turn = face(one.node, place === JUDGES_PLACE ? 'left' : 'right');
      return seq(turn, on(one.node, moveTo(0.3, PLACES[place], GROUND_Y)));
    });
    cutScene(
      this,
      all(...glides),
      call(() => (this._bPlayerTouched = false)),
    );
  }

  refreshBtns(): void {
    for (const [slot, button] of this.nodeButtons.node.children.entries()) {
      button.destroyAllChildren();
      button.addChild(instantiate(this._cast[slot].nature.icon));
    }
  }

  // --- the punch

  onTouchBtnPlayer(slot: number): void {
    if (!this._isFree) return;
    const one = this._cast[slot];
    const { node, isAngry } = one;
    const score = one.score();
    const [kicks, stands] = isAngry ? ['shengqi_timen', 'shengqi_idle'] : ['timen', 'idle'];
    one._bAction = true;
    node.zIndex = 1;
    this.nodeButtons.hide();
    this.labelScore.rollTo(0, 0.3);
    cutScene(
      this,
      walkTo(node, this.nodeShaBao.x - REACH, { gait: isAngry ? 'shengqi_walk' : 'walk' }),
      pose(node, stands),
      delay(0.5),
      pose(node, kicks, stands),
      delay(0.3),
      call(() => this.labelScore.rollTo(score, 0.8)),
      ...(score === FULL_MARKS ? this._knockOut() : this._punch(one, score, PLACES[slot])),
    );
  }

  private _punch(one: Contestant, score: number, home: number): Action[] {
    const { nodeShaBaoWell: well, nodeShaBaoBad: bad, judgePlayer: judge } = this;
    const swing = [rotateTo(0.15, -30).ease(easeOut(1.5)), rotateTo(0.15, 0).ease(easeIn(1.5))];
    return [
      hit(this.nodeShaBaoCenter, { sound: SOUND.punch }),
      meanwhile(
        appear(bad),
        vanish(well),
        on(this.nodeShaBaoAll, ...swing),
        appear(well),
        vanish(bad),
      ),
      delay(0.8),
      meanwhile(say(judge, [String(score), this._judge(one)], AT_HIS_FEET)),
      delay(0.6),
      walkTo(one.node, home),
      face(one.node, 'right'),
      call(() => {
        one._bAction = false;
        one.node.zIndex = 0;
        one.calmDown();
        this.nodeButtons.show();
      }),
    ];
  }

  private _judge({ isAngry }: Contestant): string {
    const mood = isAngry ? 'angry' : 'calm';
    const verdicts = VERDICTS[mood];
    return verdicts[Math.min(this._punches[mood]++, verdicts.length - 1)];
  }

  /** The bag flies off its spring and takes the judge along, who has seen enough. */
  private _knockOut(): Action[] {
    const { nodeShaBaoCenter: bag, judgePlayer: judge } = this;
    return [
      hit(bag, { sound: SOUND.fury, scale: 1.5 }),
      appear(this.nodeShaBaoBad),
      vanish(this.nodeShaBaoWell),
      fling(bag, { to: 'right', sound: null }),
      knockDown(judge),
      ...this.nodeAudience.children.map((fan) => play(fan, 'dance_yy2')),
      delay(0.8),
      getUp(judge),
      say(judge, String(FULL_MARKS), { hold: 0.5, ...AT_HIS_FEET }),
      walkTo(judge, PLACES[JUDGES_PLACE] + 500, { seconds: 1.25, gait: 'taopao' }),
      win(1),
    ];
  }

  /** She, and what she has scored. */
  override get winView(): WinView {
    return { at: this.nodeShaBao, above: 110, width: 600 };
  }

  override celebrateWin(): void {
    super.celebrateWin();
    const display = this.labelScore.node.getComponent(Label)!;
    const words = LAST_WORDS.flatMap((word) => [
      delay(BLINK),
      call(() => void (display.text = word)),
    ]);
    cutScene(this, forever(seq(...words)));
  }
}
