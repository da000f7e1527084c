import {
  type Action,
  app,
  call,
  color,
  delay,
  fadeIn,
  fadeOut,
  forever,
  later,
  type Node,
  type PrefabElement,
  seq,
} from '@/engine';
import { mapBase } from '@/level/bases/mapBase';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  type CutScene,
  cutScene,
  knockDown,
  nearestShark,
  play,
  puff,
  remark,
  type Saying,
  say,
  sharksOf,
  sound,
  startOver,
  wobble,
} from '@/level/kit';
import { HeroFate } from '@/level/kit/actors/HeroFate';
import { showTipBelow } from '@/level/showLevelTip';
import { GO_ON } from '@/level/startOver';
import type { vGameLineScene } from '../scene/vGameLineScene';
import { flatten, holdStill } from './bodies';
import { GoesUnder } from './goesUnder';
import { adviceAfter, help } from './help';
import { PhysicLine } from './PhysicLine';
import { Standstill } from './Standstill';

/** Seconds in which those who have won fade. */
const FADE = 0.5;
/** Seconds after which the card of the win is seen as a whole. */
const CARD_OPEN = 0.8;
const COUNTDOWN = {
  winning: { ink: color('#d9ffc2'), edge: color('#2e7d4f') },
  losing: { ink: color('#ffe08a'), edge: color('#c9533f') },
};
/** Seconds from one wobble to the next. */
const BECKON_EVERY = 3;
/**
 * Seconds without any movement after which an attempt has come to nothing; more while the hint has strokes left, and
 * few when he is out of sight.
 */
const STILL = { finished: 1.5, unfinished: 4, gone: 0.5 };
const OUT_OF_SIGHT = '我在哪儿？重来吧';
const TIME_IS_UP = '时间到啦，重来吧';
/** Seconds in which the player has read that an attempt has come to nothing. */
const READING = 3.2;
/** Seconds for which an invitation to another stroke is shown, and the least that are left to begin it. */
const INVITING = { hold: 2.6, leaves: 4 };
/** Seconds for which the countdown rests at most, before its last ones, while somebody is on his way. */
const PATIENCE = 8;
/** Seconds that are left of a countdown that can change nothing, and of one that another stroke could still use. */
const LAST_CALL = { hopeless: 1, still: 3 };
/** Seconds for which the last words are open: until the next attempt. */
const LAST_WORDS = READING + LAST_CALL.hopeless;

/** What somebody says, who is found by his node's name; a mere line is the hero's. */
export type Word = string | readonly [by: string, line: string, how?: Saying];

interface Blow {
  /** Pixels above his feet at which it pops; null for no pop. */
  popAt?: number | null;
  sound?: number;
}

/** The next surface is a copy of the last stroke, and must not inherit this. */
class StrokeMsg extends GameBodyMsg {
  override get transient(): boolean {
    return true;
  }
}

/** Base of the levels in which the player draws. Nothing happens in most of them until the first stroke is finished. */
export class LineLevel extends mapBase<vGameLineScene> {
  /** The hero has to last until the countdown ends: that wins, where else it loses. */
  bHoldsOut = false;
  /** What he says of an attempt that has come to nothing. */
  complaint = '走不过去了，重来吧';
  /** What a witness says of the first loss when the next attempt begins, unless it had an answer of its own. */
  taunt: Word = '';
  /** What the hero says at the beginning of the next one, once two have gone wrong; of several lines each is plainer. */
  advice: string | readonly string[] = '';
  /** The piece of the hint that is shown after many losses, as shares of its way; or a picture of what comes first. */
  inkling: readonly [from: number, to: number] | PrefabElement = [0, 0.3];
  /** What is said of the win. */
  cheer: Word = '';

  _bGameStart = false;
  /** He is down, or has won, though the scene may not have been told yet. */
  _bDead = false;
  _bEnd = false;
  private _pad: Node | null = null;
  private _faded: Node[] = [];
  private readonly _goesUnder = new GoesUnder(this);
  private _watch: Standstill | null = null;
  private _bMissTold = false;
  /** No further stroke can help. */
  private _bHopeless = false;
  /** He has asked for another stroke instead. */
  private _bInvited = false;
  /** Strokes that there were when it was told. */
  private _drawnInVain = 0;
  private _patience = PATIENCE;
  private _farewell: CutScene | null = null;
  /** The game's time since which there is to be seen that it is lost. */
  private _lostSince: number | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
    this.tintCountdown(this.bHoldsOut ? 'winning' : 'losing');
    help(this);
  }

  /** No seconds are shown any more to who is down, and none that another stroke would have to bring back. */
  override update(dt: number): void {
    super.update(dt);
    if (!this._labelTime) return;
    if (this.isDown) this.hideCountdown();
    else if (this._isToldLost) this._labelTime.node.active = false;
  }

  /** Attempts at this stage that have come to nothing. */
  get tries(): number {
    return this.context.gameSceneRef.context.tries ?? 0;
  }

  /** What a lost attempt leaves to the next one. */
  protected get kept(): unknown {
    return this.context.gameSceneRef.context.kept;
  }
  protected set kept(kept: unknown) {
    this.context.gameSceneRef.context.kept = kept;
  }

  /** A finger is on its way. */
  get bDrawing(): boolean {
    return !!this.getPhysicLineNode()?.getComponent(PhysicLine)?.bDrawing;
  }

  /** Somebody in the level has said why this one has. */
  get bMissTold(): boolean {
    return this._bMissTold;
  }

  // --- what is said of losses and wins

  /** Seconds for which the player could see by now that it is lost. */
  get secondsLost(): number {
    return this._lostSince === null ? 0 : app.time - this._lostSince;
  }

  /** The scene has taken the loss. */
  mourn({ harm }: TriggerPayload): void {
    this.stopCountdown();
    this._seeLoss();
    if (harm === 'drown') this.serveUp(this.nodeRole);
  }

  /** The shark that has somebody for dinner doesn't wait for the next attempt to say how he tastes. */
  serveUp(dinner: Node): void {
    const { taunt } = this;
    if (this.tries > 0 || this._bMissTold || typeof taunt === 'string') return;
    const [by, line, how] = taunt;
    if (by !== 'shark') return;
    this._bMissTold = true;
    const sharks = sharksOf(this.find('CC_nodeSharks'));
    cutScene(this, say(nearestShark(sharks, dinner)!, line, { hold: 2, ...how }));
  }

  private _seeLoss(): void {
    this._lostSince ??= app.time;
  }

  /** What is said at the beginning of the first attempt, until the player has drawn. */
  greet(after: number, ...words: Action[]): void {
    if (this.tries > 0) return;
    const hasBegun = () => this._bGameStart || this.bDrawing;
    const unlessBegun = (word: Action) => later(() => (hasBegun() ? seq() : word));
    cutScene(this, delay(after), ...words.map(unlessBegun));
  }

  /** He says his advice. */
  advise(how: Saying = {}, by = this.nodeRole): Action {
    return say(by, adviceAfter(this.tries, this.advice), { hold: 2.5, ...how });
  }

  /** He, or somebody else, says it. */
  utter(word: Word, how: Saying = {}): Action {
    const [by, line, own] = typeof word === 'string' ? ['', word] : word;
    return say((by && this.find(by)) || this.nodeRole, line, { hold: 2, ...how, ...own });
  }

  /** The scene has taken the win. */
  applaud(): void {
    if (this.cheer) cutScene(this, this.utter(this.cheer));
  }

  /** Its colour tells what its end will bring. */
  tintCountdown(prospect: keyof typeof COUNTDOWN): void {
    if (!this._labelTime) return;
    this._labelTime.node.color = COUNTDOWN[prospect].ink;
    this._labelTime.outlineColor = COUNTDOWN[prospect].edge;
  }

  /** Sets the level up. */
  init(): void {}

  /** Each stroke, when it is finished and has its body. */
  onStroke(_stroke: Node): void {}

  /** The first one, after `onStroke`. */
  onFirstStroke(_stroke: Node): void {}

  override onDrawEndCallback(): void {
    const stroke = this._pad ?? this.getPhysicLineNode()!;
    this.onStroke(stroke);
    if (!this._pad) this._goesUnder.watch(stroke);
    if (this._bGameStart) {
      this._giveTime();
      return;
    }
    this._bGameStart = true;
    this.onFirstStroke(stroke);
    if (!this.bHoldsOut) this._watchForMiss(stroke.parent!);
    const { bCutShort, bCrumb } = stroke.getComponent(PhysicLine)!;
    if (bCrumb) showTipBelow('点一下只有一个点，按住拖动才能画线');
    else if (this.tipsCount > 1 && !bCutShort) this.promptMore();
  }

  /** The first stroke is finished, and the hint has a second one. */
  promptMore(): void {
    showTipBelow('可以接着画哦');
  }

  /** A further stroke that may still help gets time to do so. */
  private _giveTime(): void {
    if (this._bHopeless || this.isDown) return;
    this._takeBackLoss();
    if (!this.bHoldsOut && this._patience > 0) this.restartLastSeconds();
  }

  /** Nobody needs to start over any more. */
  private _takeBackLoss(): void {
    this._lostSince = null;
    app.events.emit(GO_ON);
  }

  /**
   * Who is still on his way may arrive or come to a halt: only then the last seconds are counted. They don't run out
   * in the middle of a stroke.
   */
  override holdSecond(bShown: boolean): boolean {
    if (this._bEnd || this.isDown) return false;
    if (!this.isUnderway() && !this._isBeingJudged) return false;
    if (this.bDrawing) return true;
    if (bShown || this._patience === 0) return false;
    this._patience--;
    return true;
  }

  /** Who is down has not held out. */
  override onTimeOverCallback(): void {
    if (this._bEnd || (this.bHoldsOut && this.isDown)) return;
    this._bEnd = this.bHoldsOut;
    if (!this.bHoldsOut && !this.isDown && !this._isToldLost) this._callTime();
    this.sendMsg(GameMsgStrs[this.bHoldsOut ? GameMsgIds.end : GameMsgIds.dead]);
  }

  /** Nobody reaches the door once it is too late. */
  private _callTime(): void {
    this._bMissTold = true;
    holdStill(this.nodeRole);
    remark(this.nodeRole, startOver(TIME_IS_UP));
  }

  /** Whether something still moves that may change the end. */
  isUnderway(): boolean {
    return !this._isGivenUp && !!this._watch?.bGetsOn;
  }

  /** In a moment somebody says that it has come to nothing. */
  private get _isBeingJudged(): boolean {
    return !this._isGivenUp && !!this._watch?.bHalts && this.isHopeless();
  }

  // --- a miss

  private _watchForMiss(strokes: Node): void {
    const isOver = (seconds: number, bOutOfSight: boolean) => {
      const within = this.hasMoreToCome() ? STILL.unfinished : STILL.finished;
      return this.isHopeless() && seconds > (bOutOfSight ? STILL.gone : within);
    };
    const onStill = (bOutOfSight: boolean) => {
      if (this._isDecided) return;
      // After a further stroke it is told again, and when he is gone who has asked for one.
      this._bMissTold = this._isGivenUp && !(bOutOfSight && this._bInvited);
      this.tellMiss(bOutOfSight ? OUT_OF_SIGHT : undefined);
    };
    this._watch = this.addComponent(Standstill, { hero: this.nodeRole, strokes, isOver, onStill });
  }

  /** The hint has strokes left, and who lies still meanwhile may be waiting for them. */
  hasMoreToCome(): boolean {
    return this.drawedCount < this.tipsCount;
  }

  /** Whether it is all over when hero and strokes lie still. */
  isHopeless(): boolean {
    return true;
  }

  /** What is said instead of the complaint while another stroke may still save this attempt; nothing if none can. */
  invite(): string {
    return '';
  }

  /** Once an attempt, somebody says why it has come to nothing, and the restart button beckons unless he asks for another stroke. */
  tellMiss(words = this.complaint, by = this.nodeRole, how: Saying = {}): void {
    if (this._bMissTold || this._bEnd || this._isDecided) return;
    this._bMissTold = true;
    this._bHopeless = !this.mayStillDraw();
    this._drawnInVain = this.drawedCount;
    this._farewell?.stop();
    const invitation = this._bHopeless ? '' : this.invite();
    this._bInvited = !!invitation;
    if (invitation) {
      // He may have got free by himself.
      if (this._lostSince !== null) this._takeBackLoss();
      // No remark: a giggle must not take its place.
      cutScene(this, say(by, invitation, { hold: INVITING.hold, ...how }));
      this.waitTime = Math.max(this.waitTime, INVITING.leaves);
      return;
    }
    this._seeLoss();
    remark(by, startOver(words), this._bHopeless ? LAST_WORDS : undefined, how);
    this._farewell = cutScene(
      this,
      delay(READING),
      call(() => this._cutShort()),
    );
  }

  /** The same, and once more after each further stroke, or in any case if that `isReminder`. */
  tellMissAnew(isReminder = false): void {
    this._bMissTold = this._isGivenUp && !isReminder;
    this.tellMiss();
  }

  /** What has made it hopeless is out of the way by itself. */
  goOn(): void {
    if (this.isDown) return;
    this._bMissTold = false;
    this._bHopeless = false;
    this._farewell?.stop();
    this._takeBackLoss();
    this.restartLastSeconds();
  }

  /** There is nothing left for which the seconds would matter. */
  hideCountdown(): void {
    if (this._labelTime) this._labelTime.node.active = false;
    this._labelTime = null;
  }

  /** There is ink for another stroke, and something that it may change. */
  mayStillDraw(): boolean {
    const bInk = this.drawedCount < this.canDrawCount;
    return (
      bInk && !this._bDead && !!this._watch && this.isWithinReach(this._watch) && this.isHopeless()
    );
  }

  /** Whether another stroke may move him. Who is still walking has missed his goal for good. */
  isWithinReach({ bStill, bOutOfSight }: Standstill): boolean {
    return bStill && !bOutOfSight;
  }

  /** Nobody waits for the end of a countdown that can change nothing. */
  private _cutShort(): void {
    if (!this._isGivenUp || (!this._bHopeless && this._watch?.bGetsOn)) return;
    this.shortenCountdown(this._bHopeless ? LAST_CALL.hopeless : LAST_CALL.still);
  }

  /** So many seconds are left at most. */
  shortenCountdown(left: number): void {
    this.waitTime = Math.min(this.waitTime, left);
  }

  /** It has come to nothing, and the player draws no further stroke that may help. */
  private get _isGivenUp(): boolean {
    if (!this._bMissTold || this._bHopeless) return this._bHopeless;
    return this.drawedCount === this._drawnInVain && !this.bDrawing;
  }

  /** An invitation to another stroke doesn't say so. */
  private get _isToldLost(): boolean {
    return this._isGivenUp && this._lostSince !== null;
  }

  private get _isDecided(): boolean {
    return !!this.nodeRole.getComponent(HeroFate)?.bSealed;
  }

  /** He is stung, shot, drowned or the like. */
  get isDown(): boolean {
    return this._bDead || this._isDecided;
  }

  // --- where strokes are drawn

  /** Nothing can be drawn while it is hidden. */
  showSurface(bShown: boolean): void {
    this.getPhysicLineNode()!.active = bShown;
  }

  /** Strokes are drawn on the level's `OwnSurface`, under the things that can be tapped. */
  useOwnSurface(surface: Node): void {
    this.showSurface(false);
    this.context.physicLineNode = surface;
  }

  /** Who has only drawn so far won't think of touching things: these wobble until the first stroke. */
  beckon(...things: Node[]): void {
    const stir = () => {
      for (const thing of this._bGameStart ? [] : things) wobble(thing, null);
    };
    this.runAction(forever(seq(delay(BECKON_EVERY), call(stir))));
  }

  /** One stroke is drawn, on the level's `DrawingPad`. What becomes of it is the level's affair. */
  usePad(pad: Node): void {
    this.showSurface(false);
    this.canDrawCount = 1;
    this._pad = pad;
  }

  /** The level hears when this stroke touches the hero. */
  reportTouch(stroke: Node, msgId: GameMsgIds): void {
    stroke.addComponent(StrokeMsg, { msgId });
  }

  // --- the hero

  /** He walks to the right, so many seconds from now. */
  setOff(after = 0): void {
    const walk = () => this.rightBegin();
    if (after === 0) walk();
    else cutScene(this, delay(after), call(walk));
  }

  /** A step: what he was after has got away, so he stays in the picture and complains. */
  giveUp(): Action {
    return seq(
      call(() => this.rightEnd()),
      play(this.nodeRole, 'shengqi_idle'),
      call(() => this.tellMiss()),
    );
  }

  /** A step: somebody is hit, falls over and stays down. */
  strikeDown(who: Node, { popAt = 70, ...blow }: Blow = {}): Action {
    const land = () => {
      flatten(who);
      const { x, y } = who.worldPosition;
      if (popAt !== null) puff(who, { x, y: y + popAt }, null);
    };
    return seq(knockDown(who, { pop: false }), sound(blow.sound ?? null), call(land));
  }

  /** Plays a loss, such as `strikeDown(hero), lose(0.5)`, unless the level is decided already. */
  loseBy(...steps: Action[]): void {
    if (this._bDead || this._bEnd) return;
    this._bDead = true;
    this._seeLoss();
    this.hideCountdown();
    cutScene(this, ...steps);
  }

  /** A win at which more than the hero fade away, until its card has opened; the dialog doesn't wait for that. */
  winFading(...nodes: Node[]): void {
    this.bFadeOutRole = false;
    this._faded = nodes;
    this.sendMsg(GameMsgStrs[GameMsgIds.end]);
    for (const node of nodes) node.runAction(fadeOut(FADE));
  }

  /** The card of the win leaves room for these words. */
  speakOnCard(...words: Action[]): void {
    const makeRoom = call(() => (this.bHushed = false));
    cutScene(this, delay(CARD_OPEN), makeRoom, ...words);
  }

  /** For a card on which a stroke would cross out what is worth seeing. */
  wipeStrokes(): void {
    for (const { node, bEnd } of this.context.gameSceneRef.getComponentsInChildren(PhysicLine)) {
      if (bEnd) node.runAction(fadeOut(FADE));
    }
  }

  override celebrateWin(): void {
    super.celebrateWin();
    for (const node of this._faded) node.runAction(fadeIn(FADE));
  }
}
