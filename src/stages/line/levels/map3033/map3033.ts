import {
  BoxCollider,
  call,
  delay,
  forever,
  jumpTo,
  type Node,
  on,
  RigidBody,
  seq,
  until,
} from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { LetPenPass } from '@/level/components/LetPenPass';
import { type CutScene, cutScene, lastWord, remark, type Saying } from '@/level/kit';
import { Fountain, GEYSER_CYCLE } from '@/sets/geyser';
import { AnswersStroke, LineLevel, strokeCrosses } from '@/stages/line/kit';

/** Seconds. */
const FIRST_ERUPTION = 1;
const SEEN_UP_THERE = 1.3;
/** px/s */
const STROLL = 100;
/** Seconds for which the countdown rests once the left spring is stopped: for the next eruption, and the way to the door. */
const LIFT_COMES = 10;
/** And for who has seen that both springs are too low: to think, to draw, and to see what that does. */
const SECOND_THOUGHT = 30;

/** What he says on top, and when something lies on his own board, too, or there alone. */
const TOO_LOW = '喷得不够高，重来吧';
const STOPPED_UP = '我这边也压住了，重来吧';
const WRONG_WAY = '怎么是那边飞了？重来吧';
/** Beside whoever bathes at the left spring. */
const AT_THE_BATH = { at: { x: 20, y: 80 }, toThe: 'right' } as const;

/** Of the monkey that follows his hot water: seconds and pixels. */
const LEAP = { seconds: 0.7, height: 190 };
const ON_THE_LIFT = { at: { x: 0, y: 84 } };
/** What of those in the water a stroke can hit: pixels. */
const BATHER = { width: 80, height: 50 };

/**
 * Two springs share one pipe. With the other one stopped up, the hero's lifts him high enough. A monkey that bathes
 * there notices where the water goes.
 */
export class map3033 extends LineLevel {
  nodeFountain1 = bind(Fountain);
  nodeFountain2 = bind(Fountain);
  nodeFountainCheckPos11 = bind();
  nodeFountainCheckPos12 = bind();
  nodeFountainCheckPos21 = bind();
  nodeFountainCheckPos22 = bind();
  nodeBoardEnd = bind();
  nodeMovePlatform1 = bind();
  nodeMovePlatform2 = bind();
  nodeBather = bind();

  override advice = '左边那口泉，薄薄一条堵不住';
  override taunt = ['shark', '来泡温泉呀~'] as const;
  override cheer = '喷泉电梯，不用票！';

  private _bLow = false;
  private _cycle: CutScene | null = null;
  private _liftComes = LIFT_COMES;
  private _secondThought = SECOND_THOUGHT;

  override init(): void {
    this._feelsStrokes(this.find('shark')!, '哎哟！谁乱扔东西！');
    this._feelsStrokes(this.nodeBather, '哟，还送浴室？', AT_THE_BATH);
    // What lies flat on the board stays below that mark, however high the board is.
    this.nodeFountainCheckPos12.moveInto(this.nodeMovePlatform1);
    if (this.tries === 0) this._chat('热乎乎，真舒服~', FIRST_ERUPTION);
    const cycle = seq(
      call(() => this.playFountainAction()),
      delay(GEYSER_CYCLE),
    );
    this._cycle = cutScene(this, delay(FIRST_ERUPTION), forever(cycle));
  }

  private _feelsStrokes(who: Node, line: string, how: Saying = {}): void {
    who.addComponent(RigidBody, { type: 'static' });
    who.addComponent(BoxCollider, { ...BATHER, sensor: true });
    who.addComponent(LetPenPass);
    who.addComponent(AnswersStroke, { line, how });
  }

  override onFirstStroke(): void {
    this._role.moveSpeed1 = STROLL;
    this.setOff();
  }

  /** Unless something lies on the other one by now, and may only be too light. */
  override isHopeless(): boolean {
    if (!this._isOnBoard()) return true;
    return this._bLow && (this._isSecondStopped() || !this._liesOnFirst());
  }

  override isWithinReach(): boolean {
    return !this._isSecondStopped();
  }

  override invite(): string {
    return '喷得不够高，再画一笔？';
  }

  /** To be rocked by a low spring is no progress, to wait for the high one is. */
  override isUnderway(): boolean {
    if (!this._isOnBoard()) return super.isUnderway();
    if (this._isFirstStopped() && !this._isSecondStopped()) return true;
    return this._bLow ? this.bDrawing : super.isUnderway();
  }

  /** Whoever does the right thing at last isn't late because of the springs' own pace. */
  override holdSecond(bShown: boolean): boolean {
    if (!this._spendRest()) return super.holdSecond(bShown);
    if (bShown) this.restartLastSeconds();
    return true;
  }

  private _spendRest(): boolean {
    if (this.isDown || this._isSecondStopped()) return false;
    if (this._isFirstStopped()) return this._liftComes-- > 0;
    return this._bLow && this._isOnBoard() && this._secondThought-- > 0;
  }

  playFountainAction(): void {
    const open: Fountain[] = [];
    if (!this._isFirstStopped()) open.push(this.nodeFountain1);
    if (!this._isSecondStopped()) open.push(this.nodeFountain2);
    const bLifted = open.length === 1 && open[0] === this.nodeFountain2;
    const bStopped = !open.includes(this.nodeFountain2);
    this._bLow = this._bGameStart && !bLifted;
    cutScene(
      this,
      delay(SEEN_UP_THERE),
      // What has been laid there meanwhile is seen to work first.
      call(() => this._isSecondStopped() === bStopped && this._judge()),
    );
    for (const fountain of open) cutScene(this, fountain.erupt(open.length === 1 ? 'high' : 'low'));
    if (open.length === 1) this._chat(bLifted ? '咦？我的热水呢？' : '哇，水好大！谢啦~', 0.4);
  }

  private _chat(line: string, after: number): void {
    cutScene(
      this,
      delay(after),
      call(() => remark(this.nodeBather, line, 1.6, AT_THE_BATH)),
    );
  }

  override applaud(): void {
    super.applaud();
    this._cycle?.stop();
    this._chat('热水还我！', 0.5);
  }

  /** On the card he moves to where it went, and is lifted up beside the door. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeBather: bather, nodeMovePlatform2: board, nodeFountain2: spring } = this;
    // On his way he passes what lies on the left board.
    bather.removeComponent(AnswersStroke);
    cutScene(
      this,
      until(() => board.y <= spring.rest),
      call(() => bather.moveInto(board)),
      on(bather, jumpTo(LEAP.seconds, 0, 0, LEAP.height)),
      spring.rise('high'),
      lastWord(bather, '热水搬楼上啦？', ON_THE_LIFT),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 72, width: 700 };
  }

  /** The right idea is never refused in silence. */
  private _judge(): void {
    if (!this._isOnBoard()) return;
    // What lay on his board has slid off.
    if (this.secondsLost > 0 && !this._isSecondStopped()) this.goOn();
    const stoppedUp = this._isFirstStopped() ? STOPPED_UP : WRONG_WAY;
    if (this.isHopeless()) this.tellMiss(this._isSecondStopped() ? stoppedUp : TOO_LOW);
    else if (this._bLow && !this._isFirstStopped())
      remark(this.nodeRole, '左边太轻了，再压一压！', 1.8);
  }

  /** Else he has reached the bank. */
  private _isOnBoard(): boolean {
    const { nodeMovePlatform2: board } = this;
    return this.nodeRole.x < board.x + board.width / 2;
  }

  /** Whatever lies there, be it only a line. */
  private _liesOnFirst(): boolean {
    return strokeCrosses(this.nodeFountainCheckPos11, this.nodeMovePlatform1);
  }

  private _isFirstStopped(): boolean {
    return strokeCrosses(this.nodeFountainCheckPos11, this.nodeFountainCheckPos12);
  }

  /** Also by the end of a line that reaches over from the other board. */
  private _isSecondStopped(): boolean {
    const above = this.nodeFountainCheckPos21;
    return [this.nodeFountainCheckPos22, this.nodeBoardEnd].some((mark) =>
      strokeCrosses(above, mark),
    );
  }
}
