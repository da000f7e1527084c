/*
 * Runs a contest in which the line-up punches a machine and a score of 100 wins. `_cast` is the
 * shared state: its index is the place, so a swap reorders it, and positions, button icons and the
 * acting judge follow from it. A pressed button draws the score at once and plays one cut scene,
 * which leads either to the next turn or to the win. Drags, pokes and presses have to pass
 * `_isFree`, so none of them can disturb a turn.
 */
import {
  type Action,
  all,
  call,
  delay,
  easeIn,
  easeOut,
  instantiate,
  meanwhile,
  moveTo,
  on,
  rotateTo,
  seq,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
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
  overlaps,
  play,
  pose,
  remark,
  say,
  setBodily,
  vanish,
  walkTo,
  win,
} from '@/level/kit';
import { Choices, slidePads } from '@/level/kit/choices';
import { RollingNumber } from '@/level/kit/counter';
import { sceneOf } from '@/level/scene/sceneOf';
import { randomItem } from '@/sets/queue';
import { Contestant } from './Contestant';
import { AT_HIS_FEET, JUDGES_PLACE, NATURES, PLACES } from './cast';

const FULL_MARKS = 100;
/** Pixels from the bag to who hits it. */
const REACH = 50;
const SOUND = { punch: 173, fury: 172 };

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

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeAudience.children.forEach(randomItem);
    this.nodeButtons.onChoose((slot) => this.onTouchBtnPlayer(slot));
  }

  override update(dt: number): void {
    super.update(dt);
    // The empty cast lets this through once, as `_begin` fills it. As long as there is no hero,
    // undefined >= -150 is false and nothing starts.
    if (this._cast.length === 0 && this.nodeRole?.x >= PLACES[0]) this._begin();
  }

  private get _isFree(): boolean {
    return this.nodeButtons.isReady && !this._bPlayerTouched;
  }

  /**
   * Whoever stands there now, so after a swap somebody else calls the scores. Before `_begin` the
   * place is undefined and reading it would throw.
   */
  private get judgePlayer() {
    return this._cast[JUDGES_PLACE].node;
  }

  private _begin(): void {
    const hero = this.nodeRole;
    // In the order of `PLACES`. The list must be complete before `_letHandle`, which takes the
    // other four from it as drop targets.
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
    );
  }

  // --- the line-up

  private _letHandle(one: Contestant): void {
    const others = this._cast.filter((other) => other !== one);
    dragAndDrop(one.node, {
      when: () => this._isFree,
      miss: 'stay',
      targets: others.map((other) => ({
        at: other.area,
        by: one.area,
        again: true,
        onDrop: () => this.tryChangePos(one, other),
      })),
      onTap: () => this._isFree && one.poke(),
      // Stays set until `_sendHome` clears it. A drop and a miss both lead there; a way out that
      // didn't would leave buttons and drags dead.
      onStart: () => (this._bPlayerTouched = true),
      onMiss: () => {
        if (overlaps(one.area, this.nodeShaBao))
          remark(this.judgePlayer, '别插队！', 1.4, AT_HIS_FEET);
        this._sendHome(one);
      },
    });
  }

  tryChangePos(one: Contestant, other: Contestant): void {
    // With the girl dropped on the player, [hero, monster, player, judge, girl] becomes [hero,
    // monster, girl, judge, player].
    this._cast = this._cast.map((each) => (each === one ? other : each === other ? one : each));
    this._sendHome(one, other);
    this.refreshBtns();
  }

  /**
   * Looks the place up in `_cast`, so a swap has to be entered there before the call. After a miss
   * nothing has changed, and the one who was dragged glides back to where he stood.
   */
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
    // Three buttons face a cast of five: slots 0 to 2 get an icon, the judge's place and the
    // watcher's get none.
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
    // Drawn before `calmDown` can change the mood. Of the ranges in `NATURES` only the girl's
    // angry one, [100, 100], gets to 100; the angry monster's ends at 95.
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

  /**
   * Builds the steps, which the caller's cut scene then plays. The swing takes 0.3 s alongside
   * them and is over well within the delay of 0.8 s.
   */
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
      meanwhile(say(judge, String(score), AT_HIS_FEET)),
      delay(0.6),
      walkTo(one.node, home),
      face(one.node, 'right'),
      call(() => {
        // Anger lasts for one punch. The buttons come back last, because with them the next turn
        // is open.
        one._bAction = false;
        one.node.zIndex = 0;
        one.calmDown();
        this.nodeButtons.show();
      }),
    ];
  }

  /** The bag flies off its spring and takes the judge along, who has seen enough. */
  private _knockOut(): Action[] {
    // No step here shows the buttons again, so the contest stays closed. Whoever holds the judge's
    // place is knocked down, be it the hero himself.
    const { nodeShaBaoCenter: bag, judgePlayer: judge } = this;
    return [
      hit(bag, { sound: SOUND.fury, scale: 1.5 }),
      appear(this.nodeShaBaoBad),
      vanish(this.nodeShaBaoWell),
      fling(bag, { to: 'right', sound: null }),
      knockDown(judge),
      ...this.nodeAudience.children.map((fan) => play(fan, 'dance_yy2')),
      delay(0.3),
      meanwhile(delay(0.2), getUp(judge)),
      say(judge, String(FULL_MARKS), AT_HIS_FEET),
      walkTo(judge, PLACES[JUDGES_PLACE] + 500, { seconds: 1.25, gait: 'taopao' }),
      win(1),
    ];
  }
}
