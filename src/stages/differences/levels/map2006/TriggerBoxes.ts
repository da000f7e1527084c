import { all, call, moveBy, moveTo, type Node, scaleTo } from '@/engine';
import type { EventTouchEx } from '@/framework';
import { appear, heroOf, overlaps, vanish, wobble } from '@/level/kit';
import { type DifferencesLevel, dragTogether, type Pair } from '@/stages/differences/kit';
import type { Wheels } from './Wheels';

/** Pixels by which the whole machine can be pushed to the left: the hero's head still reaches its box. */
const PUSH = 36;
/** Pixels by which the fork and the spoon rise. */
const RISE = [35, 30];

/** The box over the hero. A tap makes him jump; given the gift's question mark, it has something in it. */
export class TriggerBoxes {
  /** What was in it has come out. */
  bEmptied = false;

  private readonly _boxes: Pair;
  private readonly _gifts: Pair;
  private readonly _marks: Pair;
  private _bOnCollder = false;
  private _pushed = 0;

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
      onDrop: () => {
        const bFits = !this._wheels.isBusy && overlaps(this._marks.left, this._boxes.left);
        if (bFits) this._fill();
        else this._returnMarks();
      },
    });
  }

  ontouchTriggerBox(event: EventTouchEx): void {
    if (this._wheels.isBusy) return;
    if (event.name === 'moved') this._push(-event.getDeltaX());
    if (event.isPull() && !this._pushed) for (const box of this._boxes.both) wobble(box);
    if (!event.isClick()) return;
    for (const hero of this._level.heroes.both) heroOf(hero)!.jump();
    if (this._bOnCollder && !this.bEmptied) this._popOut();
    else if (this._wheels._bWanCheng && !this._bOnCollder)
      this._level.chat(this._level.heroes, '顶不出东西……', undefined, { below: true });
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
    this._marks.set({ position: this._giftPlace(this._marks.left), active: true });
    this._gifts.set({ opacity: 0 });
    // In the box it would end all spinning.
    if (!this._wheels._bWanCheng)
      this._level.chat(this._level.pair('nodeKeeper#'), '没了它，\n转盘会卡死！');
  }

  private _returnMarks(): void {
    const { x, y } = this._giftPlace(this._marks.left);
    const showGifts = () => this._gifts.set({ opacity: 255 });
    this._marks.run((mark) => [moveTo(0.3, x, y), vanish(mark), call(showGifts)]);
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
    if (!this._wheels._bWanCheng) this._level.regret('转盘卡死，礼物没了！');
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
