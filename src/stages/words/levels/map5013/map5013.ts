import {
  type Action,
  call,
  delay,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  tweenTo,
  type Vec2,
} from '@/engine';
import { bind } from '@/framework';
import { cutScene, fight, hit, hush, overlaps, play, say, vanish, WithinReach } from '@/level/kit';
import { SentenceLevel } from '@/stages/words/kit/sentence';
import { GameTouchWord, type WordPayload } from '@/stages/words/kit/sentence/GameTouchWord';

/** Where whoever is sent off flies, to the left or to the right. */
const AWAY = { x: 600, y: 600, angle: 720 };
/** From the girl's feet to the middle of the dog that she kicks, and to where the kick lands. */
const BEFORE_HER = { x: 100, y: 38, kick: 50 };
/** The same sentence with 女 for 男. */
const ABOUT_THE_GIRL = '123105678';

/** 拼出正确的句子. 画里的男孩不见了 is good Chinese at once, but true only when the dog has chased him off. */
export class map5013 extends SentenceLevel {
  nodeBoy = bind();
  nodeGirl = bind();
  nodeBoyBox = bind();
  nodeGirlBox = bind();
  nodeDogBox = bind();
  nodeSquares = bind();

  readonly winStr = '12345678';
  maxWordCount = 9;
  protected readonly answers = { right: '终于清静了', wrong: '这不对吧？' };

  private _bBoyFlyOut = false;
  private _dogHome: Vec2 = { x: 0, y: 0 };
  /** While one of the dog's scenes plays. */
  private _bLocked = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._dogHome = this.find('dog')!.position;
    cutScene(this, delay(0.6), say(this.nodeBoy, '我什么都不怕，除了狗', { hold: 2.5 }));
  }

  override onWordClick(word: WordPayload): void {
    if (!this._bLocked) super.onWordClick(word);
  }

  override GameWin(): void {
    if (this._bLocked) return;
    super.GameWin();
    const denier = this._bGameOver ? null : this._whoIsSaidToBeGone();
    if (denier) cutScene(this, say(denier, '胡说，我还在呢！', { hold: 2 }));
  }

  private _whoIsSaidToBeGone(): Node | null {
    if (this.currStr === ABOUT_THE_GIRL) return this.nodeSpeaker;
    return this.currStr === this.winStr && !this._bBoyFlyOut ? this.nodeBoy : null;
  }

  protected override _isRight(): boolean {
    return this._bBoyFlyOut && super._isRight();
  }

  override onWordTouchEnd(tile: Node): void {
    const bFree = !this._bLocked && !this._bGameOver;
    if (!bFree || tile.name !== 'dog' || !tile.getComponent(GameTouchWord)!.isIn) return;
    if (overlaps(this.nodeDogBox, this.nodeBoyBox)) this._chaseBoy(tile);
    else if (overlaps(this.nodeDogBox, this.nodeGirlBox)) this._annoyGirl(tile);
  }

  private _chaseBoy(dog: Node): void {
    const { nodeBoy: boy } = this;
    this._playScene(
      dog,
      hush(boy),
      fight([boy, dog], { scale: 1.5 }),
      call(() => (this._bBoyFlyOut = true)),
      play(boy, 'flung'),
      on(boy, tweenTo(1, { ...AWAY, x: -AWAY.x })),
    );
  }

  private _annoyGirl(dog: Node): void {
    const { nodeGirl: girl } = this;
    this._playScene(
      dog,
      on(dog, moveTo(0.3, girl.x + BEFORE_HER.x, girl.y + BEFORE_HER.y)),
      play(girl, 'shengqi_idle', 'shengqi_timen', 'idle'),
      meanwhile(say(girl, '走开！', { hold: 0.6 })),
      delay(1.2),
      hit(girl, { x: BEFORE_HER.kick }),
      call(() => this._letOutOfReach(dog, true)),
      on(dog, tweenTo(1, AWAY)),
      later(() => (this._bBoyFlyOut ? [this._missDog()] : this._comeBack(dog))),
    );
  }

  /** Its square goes with it. */
  private _missDog(): Action {
    this.maxWordCount--;
    return vanish(this.nodeSquares.children[this.maxWordCount]);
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

  private _playScene(dog: Node, ...steps: Action[]): void {
    const lock = (bLocked: boolean) => {
      this._bLocked = bLocked;
      dog.getComponent(GameTouchWord)!.isDrag = !bLocked;
    };
    lock(true);
    cutScene(
      this,
      play(dog, 'move'),
      ...steps,
      play(dog, 'idle'),
      call(() => lock(false)),
      // A sentence that was waiting in the row may have come true.
      call(() => this._isRight() && this.GameWin()),
    );
  }
}
