import { type Action, call, delay, meanwhile, type Node, on, tweenTo } from '@/engine';
import { bind } from '@/framework';
import {
  cutScene,
  fight,
  hit,
  hush,
  overlaps,
  play,
  say,
  startOver,
  vanish,
  WithinReach,
} from '@/level/kit';
import { SentenceLevel } from '@/stages/words/kit/sentence';
import { GameTouchWord, type WordPayload } from '@/stages/words/kit/sentence/GameTouchWord';

/** Where whoever is sent off flies, to the left or to the right. */
const AWAY = { x: 600, y: 600, angle: 720 };
/** From the girl's feet to the middle of the dog that she kicks, and to where the kick lands. */
const BEFORE_HER = { x: 100, y: 38, kick: 50 };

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
  protected override readonly untrue = { '123105678': '胡说，我还在呢！' };

  /** The dog has chased him off. What was written before isn’t judged anew. */
  _bBoyFlyOut = false;
  /** While one of the dog's scenes plays. */
  private _bLocked = false;

  override onWordClick(word: WordPayload): void {
    if (!this._bLocked) super.onWordClick(word);
  }

  override GameWin(): void {
    if (!this._bLocked) super.GameWin();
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
      on(dog, tweenTo(0.3, { x: girl.x + BEFORE_HER.x, y: girl.y + BEFORE_HER.y })),
      play(girl, 'shengqi_idle', 'shengqi_timen', 'idle'),
      meanwhile(say(this.nodeSpeaker, '走开！', { hold: 0.6 })),
      delay(1.2),
      hit(girl, { x: BEFORE_HER.kick }),
      call(() => dog.removeComponent(WithinReach)),
      on(dog, tweenTo(1, AWAY)),
      call(() => this._missDog()),
    );
  }

  /** Its square goes with it; or, kicked too early, the only way to win. */
  private _missDog(): void {
    if (!this._bBoyFlyOut) {
      cutScene(this, say(this.nodeBoy, startOver('没狗啦！不服就重来'), { stays: true }));
      return;
    }
    this.maxWordCount--;
    cutScene(this, vanish(this.nodeSquares.children[this.maxWordCount]));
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
    );
  }
}
