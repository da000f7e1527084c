import {
  type Action,
  all,
  call,
  delay,
  jumpTo,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  tweenTo,
  type Vec2,
} from '@/engine';
import { bind } from '@/framework';
import {
  cutScene,
  fight,
  hit,
  hush,
  overlaps,
  play,
  remark,
  say,
  vanish,
  WithinReach,
} from '@/level/kit';
import { type Draft, SentenceLevel } from '@/stages/words/kit/sentence';
import { GameTouchWord, type WordPayload } from '@/stages/words/kit/sentence/GameTouchWord';
import { Coward } from './Coward';

/** Where whoever is sent off flies, to the left or to the right. */
const AWAY = { x: 600, y: 600, angle: 720 };
/** From the girl's feet to the middle of the dog that she kicks, and to where the kick lands. */
const BEFORE_HER = { x: 100, y: 38, kick: 50 };
/** From the boy's feet to the dog that bites him, which stands on the ground there. */
const AT_HIM = { x: 30, y: 38 };
/** The same sentence with 女 for 男. */
const ABOUT_THE_GIRL = '123105678';
/** Words in it. */
const SENTENCE = 8;
const DOG = 9;
/** 狗来了, and 来了狗. */
const DOG_ALARMS = ['9118', '1189'];

/** What is still true of the picture when a sentence went wrong. */
interface Chased extends Draft {
  /** Where the dog lies in wait since it has chased the boy off; null when it has been kicked away, too. */
  dog?: Vec2 | null;
}

/**
 * 拼出正确的句子. 画里的男孩不见了 is good Chinese at once, but true only when the dog has chased him off. It takes
 * eight squares; the ninth is the dog's.
 */
export class map5013 extends SentenceLevel {
  nodeBoy = bind();
  nodeGirl = bind();
  nodeBoyBox = bind();
  nodeGirlBox = bind();
  nodeDogBox = bind();
  nodeSquares = bind();

  readonly winStr = '12345678';
  maxWordCount = 9;
  protected readonly answers = { right: '终于清静了', wrong: '念着像绕口令！' };
  protected override readonly keepsAnyStart = true;

  protected override poked = '他太吵了，\n谁来管管？';

  private _bBoyFlyOut = false;
  private _dog: Node = null!;
  private _dogHome: Vec2 = { x: 0, y: 0 };
  /** While one of the dog's scenes plays. */
  private _bLocked = false;

  override onResourceLoaded(): void {
    this._dog = this.find('dog')!;
    this._dogHome = this._dog.position;
    super.onResourceLoaded();
    const { dog } = (this.draft ?? {}) as Chased;
    if (dog === undefined) this._boast();
    else this._goOnWithoutHim(dog);
  }

  private _boast(): void {
    const bAgain = !!this.draft;
    cutScene(
      this,
      delay(0.6),
      say(this.nodeBoy, '我什么都不怕，除了狗', { hold: 2.5 }),
      ...(bAgain ? [say(this.nodeSpeaker, '有他在，\n写什么都不对！', { hold: 2 })] : []),
    );
  }

  private _beRidOfHim(): void {
    this._bBoyFlyOut = true;
    this.poked = '真清静！\n快写下来';
  }

  private _goOnWithoutHim(dog: Vec2 | null): void {
    this._beRidOfHim();
    this.nodeBoy.active = false;
    if (dog) this._settle(dog);
    else {
      this._dog.active = false;
      this._dropSquare().active = false;
    }
  }

  protected override keep(draft: Draft): Draft {
    if (!this._bBoyFlyOut) return { ...draft, advice: '' };
    const { isIn, _startPos } = this._dog.getComponent(GameTouchWord)!;
    const dog = this._isDogGone ? null : isIn ? this._dog.position : _startPos;
    const advice = draft.words.length || !dog ? draft.advice : '八个字就够啦！';
    return { ...draft, advice, dog } as Chased;
  }

  private get _isDogGone(): boolean {
    return this.maxWordCount < this.nodeSquares.children.length;
  }

  private get _isDogLoose(): boolean {
    return this._dog.getComponent(GameTouchWord)!.isIn;
  }

  override onWordClick(word: WordPayload): void {
    if (!this._bLocked) super.onWordClick(word);
  }

  override GameWin(): void {
    if (this._bLocked) return;
    super.GameWin();
    if (this._bGameOver) return;
    const denier = this._whoIsSaidToBeGone();
    if (denier) cutScene(this, say(denier, '胡说，我还在呢！', { hold: 2 }));
    else if (this._isWritten) this._findFault();
    if (!DOG_ALARMS.includes(this.currStr)) return;
    if (this._bBoyFlyOut) remark(this.nodeSpeaker, '别喊了，\n他早跑没影了', 2);
    else this.nodeBoy.getComponent(Coward)!.readOfDog();
  }

  /** Eight words look like a whole sentence, though the row has room for a ninth. */
  private get _isWritten(): boolean {
    return this.currWordCount === SENTENCE;
  }

  private _findFault(): void {
    this.shakeWrongWords();
    remark(this.nodeSpeaker, this.objection(), 2);
  }

  private _whoIsSaidToBeGone(): Node | null {
    if (this.currStr === ABOUT_THE_GIRL) return this.nodeSpeaker;
    return this.currStr === this.winStr && !this._bBoyFlyOut ? this.nodeBoy : null;
  }

  protected override _isRight(): boolean {
    return this._bBoyFlyOut && super._isRight();
  }

  /** Nine characters are one too many, even when they are true. */
  protected override objectTo(ids: readonly number[]): string | null {
    if (ids.includes(DOG)) return this._bBoyFlyOut ? '狗又不是字！' : '狗在格子里，\n他才不怕！';
    return ids.length > SENTENCE ? '你坐了狗的位子！' : null;
  }

  /** The dog takes the square that is left. */
  protected override _showPunchLine(): void {
    if (this._isDogGone) return;
    const { x, y } = this._seat;
    cutScene(this, on(this._dog, all(jumpTo(0.6, x, y, 90), scaleTo(0.6, 0.8))));
  }

  /** The middle of the dog's square. */
  private get _seat(): Vec2 {
    const square = this.nodeSquares.children[this.maxWordCount - 1];
    return this._dog.parent!.convertToNodeSpaceAR(square.worldPosition);
  }

  override onWordTouchEnd(tile: Node): void {
    const bFree = !this._bLocked && !this._bGameOver;
    if (!bFree || tile !== this._dog || !this._isDogLoose) return;
    if (!this._bBoyFlyOut && overlaps(this.nodeDogBox, this.nodeBoyBox)) this._chaseBoy(tile);
    else if (overlaps(this.nodeDogBox, this.nodeGirlBox)) this._annoyGirl(tile);
    else if (overlaps(this.nodeDogBox, this.nodeText.node)) this._seatDog();
  }

  /** Who takes it for the last word learns that it only sits there. */
  private _seatDog(): void {
    const { _seat: seat, _dog: dog } = this;
    if (Math.hypot(dog.x - seat.x, dog.y - seat.y) < 1) return;
    dog.getComponent(GameTouchWord)!._startPos = seat;
    cutScene(this, on(dog, moveTo(0.15, seat.x, seat.y)));
    if (!this._bBoyFlyOut) remark(this.nodeSpeaker, '狗在格子里，\n他才不怕！', 2);
    else if (this._isWritten) this._findFault();
    else remark(this.nodeSpeaker, '它坐好了，\n剩下的格子写字！', 2);
  }

  private _chaseBoy(dog: Node): void {
    const { nodeBoy: boy } = this;
    const beside = { x: boy.x + AT_HIM.x, y: boy.y + AT_HIM.y };
    this._playScene(
      dog,
      hush(boy),
      on(dog, moveTo(0.15, beside.x, beside.y)),
      fight([boy, dog], { scale: 1.5 }),
      call(() => {
        this._beRidOfHim();
        this._settle(beside);
      }),
      play(boy, 'flung'),
      on(boy, tweenTo(1, { ...AWAY, x: -AWAY.x })),
      call(() => !this._isRight() && remark(this.nodeSpeaker, '他不见了！\n快写下来', 2)),
    );
  }

  private _annoyGirl(dog: Node): void {
    const { nodeGirl: girl } = this;
    this._playScene(
      dog,
      on(dog, moveTo(0.3, girl.x + BEFORE_HER.x, girl.y + BEFORE_HER.y)),
      play(girl, 'shengqi_idle', 'shengqi_timen', 'idle'),
      meanwhile(say(this.nodeSpeaker, '走开！', { hold: 0.6 })),
      delay(1.2),
      hit(girl, { x: BEFORE_HER.kick }),
      call(() => this._letOutOfReach(dog, true)),
      on(dog, tweenTo(1, AWAY)),
      later(() => (this._bBoyFlyOut ? [this._missDog()] : this._comeBack(dog))),
    );
  }

  /** Its square goes with it. */
  private _missDog(): Action {
    return seq(
      vanish(this._dropSquare()),
      meanwhile(say(this.nodeSpeaker, '正好剩八格！', { hold: 1.6 })),
    );
  }

  private _dropSquare(): Node {
    this.maxWordCount--;
    return this.nodeSquares.children[this.maxWordCount];
  }

  /** Nobody else can scare the boy. */
  private _comeBack(dog: Node): Action[] {
    const { x, y } = this._dogHome;
    return [
      on(dog, put({ y, angle: 0 }), moveTo(0.7, x, y)),
      call(() => this._letOutOfReach(dog, false)),
      meanwhile(say(this.nodeBoy, '它怎么又回来了！', { hold: 2 })),
    ];
  }

  private _letOutOfReach(dog: Node, bOut: boolean): void {
    dog.getComponent(WithinReach)!.enabled = !bOut;
    dog.getComponent(GameTouchWord)!._startPos = this._dogHome;
  }

  /** From now on this is the dog's place in the pool. */
  private _settle(place: Vec2): void {
    this._dog.position = place;
    this._dog.getComponent(GameTouchWord)!._startPos = place;
  }

  private _playScene(dog: Node, ...steps: Action[]): void {
    const lock = (bLocked: boolean) => {
      this._bLocked = bLocked;
      dog.getComponent(GameTouchWord)!.isDrag = !bLocked;
      this.nodeBoy.getComponent(Coward)!.enabled = !bLocked && !this._bBoyFlyOut;
    };
    lock(true);
    cutScene(
      this,
      play(dog, 'move'),
      ...steps,
      play(dog, 'idle'),
      call(() => lock(false)),
      // A sentence that was waiting in the row may have come true, or a ninth word have come in meanwhile.
      call(() => (this._isRight() || this.currWordCount > SENTENCE) && this.GameWin()),
    );
  }
}
