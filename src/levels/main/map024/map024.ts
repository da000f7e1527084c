import type { Node } from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameDragBody } from '@/level/components/GameDragBody';
import { Remarks, remark, standsOn, TRIED } from '@/level/kit';
import { onTap } from '@/level/touch';
import { Ladder } from './Ladder';

/** Its left side, and its height above the floor. */
export const BOOKCASE = { x: 170, height: 240 };
/** Pixels from that side within which a jump is meant for its top, and pixels above his first place from which he stands on something. */
const NEAR = 150;
const RAISED = 40;
const SHORT = {
  fromFloor: ['我再长三个头\n就够着了！', '光跳不行，\n脚下缺点东西'],
  raised: ['道理我都懂，\n可门还是那么高', '再垫高一本书\n那么多就够了……'],
};
/** Foot of the ladder, and between which places a jump is meant for it. */
export const LADDER_X = 75;
const AT_LADDER = { from: 20, to: 170 };
/** What can be read on the covers. */
const COVERS: Record<string, string> = {
  bookRed: '《三天长高》\n缺第二、三天',
  bookBlue: '《论跳高》\n青蛙 著',
  bookGreen: '《梯子的保养》\n全新，没拆封',
  bookYellow: '《地心引力》\n放不下，真放不下',
  stool: '别看我矮，\n我有内涵',
};
const BOOKS = ['bookRed', 'bookBlue', 'bookGreen', 'bookYellow'];

/** What he says on his first book, and when one is lifted with him on it. */
const ON_BOOK = '知识就是高度！';
/** And on three of them, which are so many pixels high. */
const ON_PILE = { line: '学富三本！\n头都晕了……', height: 130 };
const IN_FLIGHT = '知识的力量！';
/** What he says when he stands behind books, and the seconds after which he notices. */
const BURIED = { lines: ['书都堆到\n脸上来了！', '知识太多，\n一下消化不了……'], after: 0.7 };

/** 该怎么上去呢？ The ladder falls to pieces, and the stool a little short. The motto on the wall has it right: what he lacks are books. */
export class map024 extends mapBase {
  nodeLadder = bind(Ladder);

  private _floor = 0;
  private readonly _short = {
    fromFloor: new Remarks(SHORT.fromFloor),
    raised: new Remarks(SHORT.raised),
  };
  /** From where he has jumped at the bookcase. */
  private _leap: keyof typeof SHORT | null = null;
  private _books: Node[] = [];
  /** What he has said on a book. */
  private readonly _said = new Set<string>();
  /** Seconds. */
  private _buriedFor = 0;
  private _burials = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._floor = this.nodeRole.y;
    this.nodeLadder.node.find('rails')!.on(TRIED, this._breakLadder, this);
    this._books = BOOKS.map((name) => this.find(name)!);
    for (const [name, cover] of Object.entries(COVERS)) {
      const thing = this.find(name)!;
      onTap(thing, () => remark(thing, cover));
    }
  }

  override jump(): void {
    const { x, y } = this.nodeRole;
    const isAtLadder = x > AT_LADDER.from && x < AT_LADDER.to && y < this._floor + RAISED;
    if (isAtLadder) this._breakLadder();
    if (this._role.jumpCount === 0) {
      const isNear = Math.abs(x - BOOKCASE.x) < NEAR;
      this._leap = isNear ? (y > this._floor + RAISED ? 'raised' : 'fromFloor') : null;
    }
    super.jump();
  }

  private _breakLadder(): void {
    if (this.nodeLadder.breakDown()) remark(this.nodeRole, '我还没踩呢！');
  }

  override update(dt: number): void {
    super.update(dt);
    this._praiseBook();
    this._groanUnderBooks(dt);
    // Who is up there without it gets to see what it was worth.
    if (this.nodeRole.y > this._floor + BOOKCASE.height - 10) this.nodeLadder.breakDown();
    if (this._role.jumpCount === 0) this._judgeLeap();
  }

  private _judgeLeap(): void {
    const from = this._leap;
    this._leap = null;
    const goal = from === 'raised' ? BOOKCASE.height - RAISED : RAISED;
    if (!from || this.nodeRole.y > this._floor + goal) return;
    this._short[from].by(this.nodeRole);
  }

  private _praiseBook(): void {
    const book = this._books.find((each) => standsOn(this._role, each));
    if (!book) return;
    const bHigh = this.nodeRole.y > this._floor + ON_PILE.height;
    const line = isCarried(book) ? IN_FLIGHT : bHigh ? ON_PILE.line : ON_BOOK;
    if (!this._said.has(line) && remark(this.nodeRole, line)) this._said.add(line);
  }

  /** Where he has no room to hop onto them. */
  private _groanUnderBooks(dt: number): void {
    const { _role: role, nodeRole: hero } = this;
    const isBuried =
      !role.bMoving && this._books.some((book) => !isCarried(book) && hides(book, hero));
    this._buriedFor = isBuried ? this._buriedFor + dt : 0;
    if (this._buriedFor < BURIED.after) return;
    const line = BURIED.lines[this._burials % BURIED.lines.length];
    if (!remark(hero, line)) return;
    this._burials++;
    this._buriedFor = -Infinity;
  }

  /** Now that he is up there, the ladder is ready for him. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.nodeLadder.showOff();
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: -10, width: 660 };
  }
}

const isCarried = (book: Node) => book.getComponent(GameDragBody)!._bDraged;

/** It lies across his body, not just at his feet. */
const hides = (book: Node, hero: Node) =>
  Math.abs(book.x - hero.x) < book.width / 2 &&
  book.y + book.height > hero.y + 30 &&
  book.y < hero.y + hero.height;
