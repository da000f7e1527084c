import { type Action, all, call, delay, jumpTo, on, rotateTo, seq } from '@/engine';
import { unregisterTouchHandler } from '@/framework';
import { cutScene, figureOf, middleOf, puff, remark } from '@/level/kit';
import { type DifferencesLevel, Pair } from '@/stages/differences/kit';

/** Where the boy runs, where he dodges to, and where the bucket stands. */
export const BELT = { x: -28, y: -150 };
const ASIDE = { x: -140, y: -170 };
export const BUCKET = { x: 70, y: -150 };
const HOP = 50;

const toss = (x: number, y: number, angle: number): Action =>
  all(jumpTo(0.5, x, y, HOP), rotateTo(0.5, angle));

/** A bucket jumps at the boy, once. He dodges it, unless he is fleeing from a tiger. */
export class Buckets {
  private readonly _buckets: Pair;
  private readonly _boys: Pair;
  private _bTouchFirstTong = true;
  /** The left boy wears his. */
  private _bShuiTongDF = false;

  constructor(
    private readonly _level: DifferencesLevel,
    private readonly _isPaintingHung: () => boolean,
  ) {
    this._buckets = _level.pair('nodeShuiTong#');
    this._boys = _level.pair('nodeBoy#');
  }

  begin(): void {
    this._buckets.onTap(() => this.onTouchShuiTong());
  }

  onTouchShuiTong(): void {
    if (this._bShuiTongDF) this._find();
    if (!this._bTouchFirstTong) return;
    this._bTouchFirstTong = false;
    const level = this._level;
    cutScene(level, this._dodge(1));
    if (this._isPaintingHung()) {
      this._crown();
      return;
    }
    this._buckets.release();
    cutScene(
      level,
      this._dodge(0),
      call(() => level.regret('两个都躲开了！')),
    );
  }

  private _dodge(side: number): Action {
    const leap = ({ x, y }: typeof BELT) => seq(jumpTo(0.3, x, y, HOP), delay(0.2));
    return all(
      on(this._boys.both[side], leap(ASIDE), leap(BELT)),
      on(this._buckets.both[side], toss(BELT.x, BELT.y, 180), toss(BUCKET.x, BUCKET.y, 0)),
    );
  }

  private _crown(): void {
    const bucket = this._buckets.left;
    const boy = this._boys.left;
    unregisterTouchHandler(bucket);
    cutScene(
      this._level,
      on(bucket, toss(boy.x, boy.y + 25, 180)),
      call(() => {
        bucket.parent = figureOf(boy)!.getAttachedNode('maozi');
        bucket.setPosition(0, 0);
        puff(bucket, middleOf(bucket));
        remark(boy, '咦？天黑了？', 1.6);
        this._bShuiTongDF = true;
      }),
    );
  }

  /** The bucket that still stands there. At the left the ring goes round the place where it is missing. */
  private _find(): void {
    const { right } = this._buckets;
    unregisterTouchHandler(right);
    this._level.markFound(new Pair(this._level.pair('nodeGap#').left, right));
  }
}
