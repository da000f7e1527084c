import { type Node, ProgressBar, Sprite, tweenBy, tweenFloat } from '@/engine';
import { Tools } from '@/framework';
import { riseUp } from '@/level/kit/counter';

/** A gift closes this share of what is missing, but never brings her beyond the limit. */
const GIFT = { share: 0.2, limit: 0.9 };
const OWN_PURCHASE = 0.05;
/** From which mood on she makes which face. */
const FACES = [
  [0.99, 'faceGood'],
  [0.4, 'faceNormal'],
  [0, 'faceBad'],
] as const;
/** Sums of shares are never quite round. */
const NOISE = 1e-9;

/** How happy she is, from 0 to 1, and the bar that shows it. */
export class Mood {
  value = 0;

  constructor(private readonly _meter: Node) {
    this._bar.progress = 0;
  }

  private get _bar(): ProgressBar {
    return this._meter.getComponentInChildren(ProgressBar)!;
  }

  get isFull(): boolean {
    return this.value >= 1 - NOISE;
  }

  /** False when gifts have done all that they can. */
  takeGift(): boolean {
    return this._rise(Math.min(GIFT.limit, this.value + GIFT.share * (1 - this.value)), 0.3);
  }

  treatHerself(): void {
    this._rise(Math.min(1, this.value + OWN_PURCHASE), 0.1);
  }

  private _rise(to: number, seconds: number): boolean {
    const { _meter: meter, _bar: bar, value: from } = this;
    if (to <= from) return false;
    this.value = to;
    this.refreshFace();
    meter.stopAllActions();
    meter.runAction(tweenFloat(seconds, bar.progress, to, (share) => (bar.progress = share)));
    this.showValue(Math.ceil((to - from) * 100 - NOISE));
    return true;
  }

  refreshFace(): void {
    const [, face] = FACES.find(([least]) => this.value >= least)!;
    this._meter.find('face')!.getComponent(Sprite)!.path = `2d/map107/${face}`;
  }

  showValue(percent: number): void {
    const label = this._meter.find('labelValue')!;
    const rise = tweenBy(0.8, {
      x: Tools.random(-10, 70),
      y: 50,
      scaleX: 0.2,
      scaleY: 0.2,
      opacity: -255,
    });
    riseUp(label, `+${percent}`, label.position, rise);
  }
}
