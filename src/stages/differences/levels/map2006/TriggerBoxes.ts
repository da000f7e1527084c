import { all, call, delay, forever, moveBy, moveTo, type Node, scaleTo, seq } from '@/engine';
import type { EventTouchEx } from '@/framework';
import { appear, heroOf, overlaps, Remarks, vanish, wobble } from '@/level/kit';
import { type DifferencesLevel, dragTogether, type Pair } from '@/stages/differences/kit';
import type { Wheels } from './Wheels';

/** Pixels by which the whole machine can be pushed to the left: the hero's head still reaches its box. */
const PUSH = 36;
/** Pixels by which the fork and the spoon rise. */
const RISE = [35, 30];
/** Seconds between two wobbles of the gift that is loose, and until the box answers it. */
const BECKON = { every: 3, answer: 0.5 };

/** What the hero says where the loose question mark doesn't belong. */
const MARK = {
  crate: '箱子缺钥匙，\n谁缺问号呢？',
  wheel: '哎，一碰就掉！\n谁缺个问号？',
  elsewhere: '谁脸上缺个问号？',
};

/** His head finds nothing in the box, until it has its mark again. */
const EMPTY = ['顶不出东西，它缺点啥？', '方块的问号谁抠走了？', '转盘上那个快掉了……'];

/** The box over the hero. A tap makes him jump; given the gift's question mark, it has something in it. */
export class TriggerBoxes {
  /** What was in it has come out. */
  bEmptied = false;
  /** Whether a crate hangs where a thing is. */
  isCrateAt: (thing: Node) => boolean = () => false;

  private readonly _boxes: Pair;
  private readonly _gifts: Pair;
  private readonly _marks: Pair;
  private readonly _misses = [new Remarks(EMPTY), new Remarks(EMPTY)];
  private _bOnCollder = false;
  /** Since the mark was taken. */
  private _bWarned = false;
  private _pushed = 0;
  /** When the finger came. */
  private _pushedBefore = 0;

  constructor(
    private readonly _level: DifferencesLevel,
    private readonly _wheels: Wheels,
  ) {
    this._boxes = _level.pair('nodeWheelTriggerBox#');
    this._gifts = _level.pair('nodeWheelItemGift#');
    this._marks = _level.pair('nodeWenHao#');
  }

  begin(): void {
    this._boxes.onTouch((event) => this.ontouchTriggerBox(event));
    dragTogether(this._gifts, {
      when: () => !this._wheels.isBusy,
      carried: this._marks,
      onStart: () => this._takeMarks(),
      onMove: () => this._warn(),
      onDrop: () => {
        const bFits = !this._wheels.isBusy && this._areMarksOverBoxes;
        if (bFits) this._fill();
        else this._returnMarks();
      },
    });
    this._beckon();
  }

  /** On the broken wheel the gift is loose, and the box lacks just what is on it. */
  private _beckon(): void {
    const stir = (pair: Pair) =>
      call(() => {
        if (!this._wheels._bWanCheng || this._wheels.isBusy || this._bOnCollder) return;
        for (const each of pair.both) wobble(each, null);
      });
    const { every, answer } = BECKON;
    this._level.runAction(
      forever(seq(delay(every), stir(this._gifts), delay(answer), stir(this._boxes))),
    );
  }

  ontouchTriggerBox(event: EventTouchEx): void {
    if (this._wheels.isBusy) return;
    if (event.name === 'began') this._pushedBefore = this._pushed;
    if (event.name === 'moved') this._push(-event.getDeltaX());
    // It goes no other way, and no farther.
    if (event.isPull() && this._pushed === this._pushedBefore)
      for (const box of this._boxes.both) wobble(box);
    if (!event.isClick()) return;
    for (const hero of this._level.heroes.both) heroOf(hero)!.jump();
    if (this._bOnCollder && !this.bEmptied) this._popOut();
    else if (this._wheels._bWanCheng && !this._bOnCollder) this._missMark();
  }

  private _missMark(): void {
    const heroes = this._level.heroes.both;
    for (const [side, misses] of this._misses.entries())
      misses.by(heroes[side], undefined, { below: true });
  }

  private _push(wanted: number): void {
    const way = Math.min(Math.max(wanted, 0), PUSH - this._pushed);
    this._pushed += way;
    for (const name of ['nodeWheelTriggerBox#', 'nodeWheelRoot#', 'nodeWheelTrigger#']) {
      for (const part of this._level.pair(name).both) part.x -= way;
    }
  }

  private _giftPlace(mark: Node) {
    const gift = this._gifts.beside(this._marks, mark);
    return mark.parent!.convertToNodeSpaceAR(gift.worldPosition);
  }

  private _takeMarks(): void {
    this._bWarned = false;
    this._marks.set({ position: this._giftPlace(this._marks.left), active: true });
    this._gifts.set({ opacity: 0 });
  }

  /** In the box it would end all spinning: he hears so on the way, before he can let go of it there. */
  private _warn(): void {
    if (this._bWarned || this._wheels._bWanCheng) return;
    this._bWarned = true;
    this._level.chat(this._level.pair('nodeKeeper#'), '放回去！没它\n转盘会卡死！');
  }

  private get _areMarksOverBoxes(): boolean {
    return overlaps(this._marks.left, this._boxes.left);
  }

  private _returnMarks(): void {
    const { x, y } = this._giftPlace(this._marks.left);
    const showGifts = () => this._gifts.set({ opacity: 255 });
    this._marks.run((mark) => [moveTo(0.3, x, y), vanish(mark), call(showGifts)]);
    if (this._wheels._bWanCheng) this._refuseMark();
    else this._level.chat(this._level.pair('nodeKeeper#'), '转到了\n才归你！');
  }

  /** Whatever is under the loose mark wants none; each answer leads on towards the box. */
  private _refuseMark(): void {
    const isOver = (name: string) => overlaps(this._marks.left, this._level.pair(name).left);
    const keepers = this._level.pair('nodeKeeper#');
    if (isOver('nodeKeeper#')) {
      this._level.chat(keepers, '我没问题！\n别贴我！');
      return;
    }
    const line = this.isCrateAt(this._marks.left)
      ? MARK.crate
      : isOver('nodeWheelPoint#')
        ? MARK.wheel
        : MARK.elsewhere;
    // Not over the box, which is the answer.
    this._level.chat(this._level.heroes, line, undefined, { below: true });
  }

  private _fill(): void {
    this._bOnCollder = true;
    this._gifts.release();
    this._wheels.lock();
    this._marks.run((mark, side) => {
      const box = this._boxes.both[side];
      mark.moveInto(box);
      return [all(moveTo(0.3, 0, 0), scaleTo(0.3, 1)), vanish(box.find('hollow')!)];
    });
    if (this._wheels._bWanCheng) return;
    this._wheels.seize();
    this._level.regret('转盘卡死，礼物没了！');
  }

  private _popOut(): void {
    this.bEmptied = true;
    const items = this._level.pair('nodeCha#');
    items.set({ x: this._boxes.left.x });
    items.run((item, side) => [
      appear(item),
      moveBy(0.5, 0, RISE[side]),
      call(() => item.moveInto(this._boxes.both[side])),
    ]);
    // A touch on them is none on their box.
    items.onTouch((event) => event.stopPropagation());
    this._level.awaitTap(items, { on: this._boxes, y: 50 });
  }
}
