import {
  type Action,
  all,
  backIn,
  backOut,
  call,
  delay,
  fadeTo,
  type Node,
  on,
  put,
  scaleTo,
  seq,
} from '@/engine';
import { bind, bindOptional, Timer, Tools } from '@/framework';
import { type CutScene, cutScene, lose, say, TRIED, win } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { WordLevel } from '../WordLevel';
import { GameTouchWord, type WordPayload } from './GameTouchWord';
import { SentenceRow } from './SentenceRow';

const TAP_SOUND = 101;
/** Seconds from the right sentence to the win. */
const WIN_AFTER = 1.2;
/** To a sentence of the right words in a wrong order. */
const ALMOST = '词都对，顺序乱了';
/** Pixels from the end of the row to the middle of the teacher's cross, which would hide the sentence. */
const BESIDE = 62;
/** The warning's opacities, 0.3 s each. */
const BLINKS = [100, 255, 100, 255];

/** Tapped words hop into a row. The right sentence wins, and a full row that is wrong loses. */
export abstract class SentenceLevel extends WordLevel {
  nodeText = bind(SentenceRow);
  nodeWarn = bind();
  nodeWords = bind();
  /** Who in the picture answers the sentence. */
  nodeSpeaker = bindOptional() as Node;

  /** The ids of the right tiles, one after another. */
  abstract readonly winStr: string;
  /** Characters that the row holds. */
  abstract maxWordCount: number;
  /** What the speaker says to the right sentence, and to a wrong one. */
  protected abstract readonly answers: { right: string; wrong: string };
  /** What he says to a tempting one that is good Chinese and yet untrue, by its ids. */
  protected readonly untrue: Readonly<Record<string, string>> = {};
  /** Seconds that the warning stays after its last blink. */
  protected readonly warningStays: number = 0;

  protected _bGameOver = false;
  /** In the order of the row, those on their way there too. */
  private _placed: WordPayload[] = [];
  private _hopping = 0;
  private _warning: CutScene | null = null;

  get currStr(): string {
    return this._placed.map(({ id }) => id).join('');
  }

  get currWordCount(): number {
    return this._placed.reduce((sum, { wordCount }) => sum + wordCount, 0);
  }

  /** No word is on its way into the row, or out of it. */
  protected get _isAtRest(): boolean {
    const isLeaving = ({ target }: WordPayload) => target.getComponent(GameTouchWord)!.isIn;
    return this._hopping === 0 && !this._placed.some(isLeaving);
  }

  protected init(): void {
    this.bindEvent();
  }

  bindEvent(): void {
    this.registerListeners({
      MSG_WORD_CLICK: this.onWordClick,
      MSG_WORD_OUT: this.onWorldOut,
      MSG_WORD_TOUCH_END: this.onWordTouchEnd,
    });
  }

  onWordTouchEnd(_tile: Node): void {}

  onWordClick(word: WordPayload): void {
    const { target: tile, wordCount } = word;
    if (this._bGameOver) return;
    if (this.maxWordCount - this.currWordCount < wordCount) {
      this.GameWarning(tile);
      return;
    }
    mgrSound.play(TAP_SOUND);
    tile.getComponent(GameTouchWord)!.isIn = false;
    this._placed.push(word);
    this._hopping++;
    tile.emit(TRIED);
    cutScene(
      this,
      turnOver(tile, this.nodeText.tileScale, () => this.nodeText.append(tile)),
      call(() => this._hopping--),
      call(() => this.GameWin()),
    );
  }

  onWorldOut({ target }: WordPayload): void {
    if (this._bGameOver) return;
    this._placed = this._placed.filter((word) => word.target !== target);
    this.GameWin();
  }

  /** The row is judged when it has come to rest. */
  GameWin(): void {
    if (this._bGameOver || !this._isAtRest) return;
    if (this._isRight()) this._win();
    else if (this.currWordCount === this.maxWordCount) this._lose();
  }

  protected _isRight(): boolean {
    return this.currStr === this.winStr;
  }

  /** What happens in the picture at the win. */
  protected _showPunchLine(): void {}

  private _win(): void {
    this._decide(this.answers.right);
    const { node: row, tileScale } = this.nodeText;
    cutScene(this, all(...row.children.map((tile) => flip(tile, tileScale))));
    this._showPunchLine();
    Timer.callLater(WIN_AFTER, () => cutScene(this, win()), this);
  }

  private _lose(): void {
    this._decide(this._objection);
    this.GameWarning(this.nodeText.node, true);
  }

  /** What the speaker has against the sentence. */
  protected get _objection(): string {
    const [placed, right] = [this.currStr, this.winStr].map((ids) => [...ids].sort().join(''));
    return this.untrue[this.currStr] ?? (placed === right ? ALMOST : this.answers.wrong);
  }

  private _decide(answer: string): void {
    this._bGameOver = true;
    for (const { target } of this._placed) Tools.unregisterTouchHandler(target);
    cutScene(this, say(this.nodeSpeaker, answer, { stays: true }));
  }

  GameWarning(over: Node, bLoses = false): void {
    this._warning?.stop();
    this.nodeWarn.worldPosition = over.worldPosition;
    this.nodeWarn.find('cross')!.x = bLoses ? over.width / 2 + BESIDE : 0;
    const blink = BLINKS.map((opacity) => fadeTo(0.3, opacity));
    this._warning = cutScene(
      this,
      on(
        this.nodeWarn,
        put({ opacity: 0 }),
        ...blink,
        delay(this.warningStays),
        put({ opacity: 0 }),
      ),
      ...(bLoses ? [lose()] : []),
    );
  }
}

/** It shrinks to nothing, is changed, and grows back. */
const turnOver = (node: Node, scale: number, change: () => void): Action =>
  on(node, scaleTo(0.3, 0).ease(backIn), call(change), scaleTo(0.3, scale).ease(backOut));

/** What has the two children "scr" and "tar" shows the second in place of the first. */
export function flip(node: Node, scale = 1): Action {
  const [before, after] = ['scr', 'tar'].map((name) => node.getChildByName(name));
  if (!before || !after) return seq();
  return turnOver(node, scale, () => {
    before.active = false;
    after.active = true;
  });
}
