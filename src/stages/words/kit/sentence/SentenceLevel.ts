import {
  type Action,
  all,
  backIn,
  backOut,
  call,
  delay,
  fadeTo,
  forever,
  jumpBy,
  later,
  moveTo,
  type Node,
  on,
  put,
  scaleTo,
  seq,
} from '@/engine';
import { bind, bindOptional, Timer, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import {
  type CutScene,
  cutScene,
  hush,
  lineOf,
  lose,
  onTap,
  remark,
  say,
  win,
  wobble,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { mgrSound } from '@/shell/sound/mgrSound';
import { countRight, type Draft, draftOf } from './Draft';
import { GameTouchWord, type WordPayload } from './GameTouchWord';
import { SentenceRow } from './SentenceRow';
import { wordsIn } from './wordsIn';

const TAP_SOUND = 101;
/** Seconds from the right sentence to the win. */
const WIN_AFTER = 1.2;
/** To a sentence of the right words in a wrong order. */
const ALMOST = '词都对，顺序乱了';
/** To a word that is too long for what is left of the row. */
const CROWDED = '放不下啦！';
/** Seconds after which a word hops that was tapped before the attempt began. */
const HASTY = 0.1;
/** How a word hops that waits for the next attempt. */
const HOP = { seconds: 0.4, height: 16 };
/** Pixels from the end of the row to the middle of the teacher's cross. */
const BESIDE = 62;
/** The card of a win shows the picture, and beside it the sentence, where the loose words were. */
const WIN_VIEW = { above: 22, width: 960 };
const CAPTION = { x: 226, y: 12, width: 400 };
/** Pixels by which the words before the row stand above the middle there, and the row below it. */
const LEAD = 46;
/** The warning's opacities, 0.3 s each. */
const BLINKS = [100, 255, 100, 255];

/** Tapped words hop into a row. The right sentence wins, and a full row that is wrong loses. */
export abstract class SentenceLevel extends mapBase {
  nodeText = bind(SentenceRow);
  nodeWarn = bind();
  nodeWords = bind();
  /** Words that stand before the row. */
  nodeLead = bindOptional();
  /** Who in the picture answers the sentence. */
  nodeSpeaker = bindOptional() as Node;

  /** The ids of the right tiles, one after another. */
  abstract readonly winStr: string;
  /** Other orders of them that are good Chinese and mean the same, written likewise. */
  protected readonly alsoRight: readonly string[] = [];
  /** Characters that the row holds. */
  abstract maxWordCount: number;
  /** What the speaker says to the right sentence, and to a wrong one. */
  protected abstract readonly answers: { right: string; wrong: string };
  /** What the speaker says to a full row that is good Chinese and yet untrue, by its ids. */
  protected readonly untrue: Readonly<Record<string, string>> = {};
  /** What the speaker thinks of words that don't belong in it, by their ids. */
  protected readonly asides: Readonly<Record<number, string>> = {};
  /** What the speaker says to a finger. */
  protected poked = '';
  /** A long sentence keeps its beginning as far as that is right, be it a single word. */
  protected readonly keepsAnyStart: boolean = false;
  /** Seconds that the warning stays after its last blink. */
  protected readonly warningStays: number = 0;

  /** The sentence on the card of the win. */
  protected readonly caption: typeof CAPTION = CAPTION;

  protected _bGameOver = false;
  private _bLost = false;
  /** In the order of the row, those on their way there too. */
  private _placed: WordPayload[] = [];
  private _hopping = 0;
  private _warning: CutScene | null = null;

  get currStr(): string {
    return this._placed.map(({ id }) => id).join('');
  }

  get currWordCount(): number {
    return countIn(this._placed);
  }

  /** Without the words that are on their way home. */
  private get _staying(): WordPayload[] {
    return this._placed.filter(({ target }) => !target.getComponent(GameTouchWord)!.isIn);
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.bindEvent();
    if (this.poked) onTap(this.nodeSpeaker, () => this._onPoked());
    const { words = [], advice = '', next = [] } = this.draft ?? {};
    for (const id of words) this._putBack(id);
    const tapNext = () => {
      for (const id of next) this._wordOf(id).tap();
    };
    // Once he has gone on it would be taken for the answer to that.
    const isWaiting = () => !this._bGameOver && this._placed.length === words.length;
    const advise = () =>
      !!advice && isWaiting() && say(this.nodeSpeaker, advice, { hold: 1.6, passing: true });
    cutScene(this, delay(HASTY), call(tapNext), delay(0.7), later(advise));
  }

  /** What is left of the attempt before this one, if that was lost. */
  protected get draft(): Draft | undefined {
    return sceneOf(this).context.kept as Draft | undefined;
  }
  protected set draft(draft: Draft) {
    sceneOf(this).context.kept = draft;
  }

  private get _words(): GameTouchWord[] {
    return this.getComponentsInChildren(GameTouchWord);
  }

  private _wordOf(id: number): GameTouchWord {
    return this._words.find(({ worIid }) => worIid === id)!;
  }

  private _putBack(id: number): void {
    const word = this._wordOf(id);
    word.isIn = false;
    word.node.scale = this.nodeText.tileScale;
    this.nodeText.insert(word.node, this._placed.length);
    this._placed.push(word.payload);
  }

  bindEvent(): void {
    this.registerListeners({
      MSG_WORD_CLICK: this.onWordClick,
      MSG_WORD_OUT: this.onWorldOut,
      MSG_WORD_TOUCH_END: this.onWordTouchEnd,
      MSG_WORD_SHIFTED: this.onWordShifted,
    });
  }

  onWordTouchEnd(_tile: Node): void {}

  onWordClick(word: WordPayload): void {
    const { target: tile, wordCount } = word;
    if (this._bLost) this._takeNext(word);
    if (this._bGameOver) return;
    if (this.maxWordCount - countIn(this._staying) < wordCount) {
      this.GameWarning(tile);
      remark(this.nodeSpeaker, CROWDED);
      return;
    }
    mgrSound.play(TAP_SOUND);
    if (lineOf(this.nodeSpeaker) === this.draft?.advice)
      this.nodeSpeaker.runAction(hush(this.nodeSpeaker));
    tile.getComponent(GameTouchWord)!.isIn = false;
    this._placed.splice(this._indexFor(tile), 0, word);
    this._hopping++;
    this._comment(word.id);
    cutScene(
      this,
      turnOver(tile, this.nodeText.tileScale, () => this.nodeText.insert(tile, this._rankOf(tile))),
      call(() => this._hopping--),
      call(() => this.GameWin()),
    );
  }

  /** Words stand in the order in which he wanted them; one that he dragged into the row stands where he let go of it. */
  private _indexFor(tile: Node): number {
    const { node: row } = this.nodeText;
    const word = tile.getComponent(GameTouchWord)!;
    if (!word.isOver(row)) {
      const isEarlier = ({ target }: WordPayload) =>
        target.getComponent(GameTouchWord)!.askedAt <= word.askedAt;
      return this._placed.findLastIndex(isEarlier) + 1;
    }
    const { x } = row.convertToNodeSpaceAR(word.droppedAt!);
    const index = this._placed.findIndex(
      ({ target }) => target.parent === row && target.getBoundingBox().xMax > x,
    );
    return index < 0 ? this._placed.length : index;
  }

  /** How many stand before it in the row. Others may still be on their way. */
  private _rankOf(tile: Node): number {
    const index = this._placed.findIndex(({ target }) => target === tile);
    return this._placed.slice(0, index).filter(({ target }) => target.parent === this.nodeText.node)
      .length;
  }

  onWordShifted(word: WordPayload): void {
    if (this._bGameOver) return;
    const index = this._indexFor(word.target);
    this._placed = this._placed.filter(({ target }) => target !== word.target);
    this._placed.splice(index, 0, word);
    word.target.setSiblingIndex(this._rankOf(word.target));
    this.GameWin();
  }

  /**
   * Nobody has to wait for the cross: what is tapped meanwhile goes into the row of the next attempt. Until then it hops
   * on the spot, or rests again if it was tapped twice.
   */
  private _takeNext({ target, id }: WordPayload): void {
    wobble(target);
    const { next = [], ...draft } = this.draft!;
    const others = next.filter((other) => other !== id);
    const bWaits = others.length === next.length;
    this.draft = { ...draft, next: bWaits ? [...others, id] : others };
    target.stopAllActions();
    target.position = target.getComponent(GameTouchWord)!._startPos;
    if (bWaits) target.runAction(forever(jumpBy(HOP.seconds, 0, 0, HOP.height)));
  }

  private _comment(id: number): void {
    const aside = this.asides[id];
    if (aside) remark(this.nodeSpeaker, aside);
  }

  onWorldOut({ target }: WordPayload): void {
    if (this._bGameOver) return;
    this._placed = this._placed.filter((word) => word.target !== target);
    this.GameWin();
  }

  private _onPoked(): void {
    wobble(this.nodeSpeaker);
    if (!this._bGameOver) remark(this.nodeSpeaker, this.poked);
  }

  /** The row is judged when it has come to rest. */
  GameWin(): void {
    const isAtRest = this._hopping === 0 && this._staying.length === this._placed.length;
    if (this._bGameOver || !isAtRest) return;
    // Who has already called a word back gets it before a wrong row is judged.
    const isCalledBack = ({ target }: WordPayload) => target.getComponent(GameTouchWord)!.bAwaited;
    if (this._isRight()) this._win();
    else if (this.currWordCount >= this.maxWordCount && !this._placed.some(isCalledBack))
      this._lose();
  }

  protected _isRight(): boolean {
    return [this.winStr, ...this.alsoRight].includes(this.currStr);
  }

  /** Whether nothing but the order of the words is wrong. */
  private _isJumbled(): boolean {
    const [placed, right] = [this.currStr, this.winStr].map((ids) => [...ids].sort().join(''));
    return placed === right;
  }

  /** What happens in the picture at the win. */
  protected _showPunchLine(): void {}

  /** What happens in the picture at a wrong sentence. */
  protected _showBlunder(_ids: readonly number[]): void {}

  private _win(): void {
    this._decide(this.answers.right);
    const { node: row, tileScale } = this.nodeText;
    cutScene(this, all(...row.children.map((tile) => flip(tile, tileScale))));
    this._showPunchLine();
    Timer.callLater(WIN_AFTER, () => cutScene(this, win()), this);
  }

  override get winView(): WinView {
    return { at: this, ...WIN_VIEW };
  }

  override celebrateWin(): void {
    super.celebrateWin();
    for (const word of this.nodeWords.children) word.runAction(scaleTo(0.2, 0));
    const { x, y, width } = this.caption;
    this.nodeLead?.runAction(moveTo(0.2, x, y + LEAD));
    this.nodeText.settleAt({ x, y: this.nodeLead ? y - LEAD : y }, width);
  }

  private _lose(): void {
    const placed = this._ids;
    this.shakeWrongWords();
    this.draft = this.keep(draftOf(placed, this._answers, this.keepsAnyStart ? 0 : 0.5));
    this._bLost = true;
    this._decide(this.objection());
    this._showBlunder(placed);
    this.GameWarning(this.nodeText.node, true);
  }

  private get _ids(): number[] {
    return this._placed.map(({ id }) => id);
  }

  protected shakeWrongWords(): void {
    const right = countRight(this._ids, this._answers);
    for (const { target } of this._placed.slice(right)) wobble(target, null);
  }

  /** What the speaker has against the sentence. */
  protected objection(): string {
    const joke = this.untrue[this.currStr] ?? this.objectTo(this._ids);
    return joke ?? (this._isJumbled() ? ALMOST : this.answers.wrong);
  }

  /** What the speaker says to a full row of these words, if their order doesn't matter for it. */
  protected objectTo(_ids: readonly number[]): string | null {
    return null;
  }

  /** Each as the ids of its words. */
  private get _answers(): number[][] {
    const ids = this._words.map(({ worIid }) => worIid);
    return [this.winStr, ...this.alsoRight].map((answer) => wordsIn(answer, ids)!);
  }

  /** A level may add to what the next attempt begins with. */
  protected keep(draft: Draft): Draft {
    return draft;
  }

  private _decide(answer: string): void {
    this._bGameOver = true;
    for (const { target } of this._placed) Tools.unregisterTouchHandler(target);
    cutScene(this, say(this.nodeSpeaker, answer, { stays: true }));
  }

  GameWarning(over: Node, bLoses = false): void {
    this._warning?.stop();
    this.nodeWarn.worldPosition = over.worldPosition;
    // A cross over the row would hide the sentence.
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

const countIn = (words: readonly WordPayload[]) =>
  words.reduce((sum, { wordCount }) => sum + wordCount, 0);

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
