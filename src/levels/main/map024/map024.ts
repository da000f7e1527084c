import type { Node } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDragBody } from '@/level/components/GameDragBody';
import { remark, standsOn, TRIED } from '@/level/kit';
import { onTap } from '@/level/touch';
import { Ladder } from './Ladder';

/** Its left side, and its height above the floor. */
export const BOOKCASE = { x: 170, height: 240 };
/** Pixels from that side within which a jump is meant for its top, and pixels above his first place from which he stands on something. */
const NEAR = 150;
const RAISED = 40;
const SHORT = ['道理我都懂，\n可门还是那么高', '再垫高一本书\n那么多就够了……'];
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
const IN_FLIGHT = '知识的力量！';

/** 该怎么上去呢？ The ladder falls to pieces, and the stool a little short. The motto on the wall has it right: what he lacks are books. */
export class map024 extends mapBase {
  nodeLadder = bind(Ladder);

  private _floor = 0;
  private _tries = 0;
  /** He has jumped off something at the bookcase. */
  private _bTries = false;
  private _books: Node[] = [];
  /** What he has said on a book. */
  private readonly _said = new Set<string>();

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
      this._bTries = y > this._floor + RAISED && Math.abs(x - BOOKCASE.x) < NEAR;
    }
    super.jump();
  }

  private _breakLadder(): void {
    if (this.nodeLadder.breakDown()) remark(this.nodeRole, '我还没踩呢！');
  }

  override update(dt: number): void {
    super.update(dt);
    this._praiseBook();
    // Who is up there without it gets to see what it was worth.
    if (this.nodeRole.y > this._floor + BOOKCASE.height - 10) this.nodeLadder.breakDown();
    if (!this._bTries || this._role.jumpCount > 0) return;
    this._bTries = false;
    const isUp = this.nodeRole.y > this._floor + BOOKCASE.height - RAISED;
    if (!isUp) remark(this.nodeRole, SHORT[Math.min(this._tries++, SHORT.length - 1)]);
  }

  private _praiseBook(): void {
    const book = this._books.find((each) => standsOn(this._role, each));
    if (!book) return;
    const line = book.getComponent(GameDragBody)!._bDraged ? IN_FLIGHT : ON_BOOK;
    if (this._said.has(line)) return;
    this._said.add(line);
    remark(this.nodeRole, line);
  }
}
