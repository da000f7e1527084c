import { remark } from '@/level/kit/speech';
import { FixedTangleLevel } from '@/stages/pointline/kit/FixedTangleLevel';

/** Untangled, it is a fish on a line. The swap that frees the most threads at the start leads nowhere. */
export class map6003 extends FixedTangleLevel {
  private _bTeased = false;

  protected override comment(left: number, before: number): void {
    super.comment(left, before);
    if (left !== 2 || this._bTeased) return;
    this._bTeased = true;
    this.cat.look('Glad', 2.4);
    remark(this.cat.node, '就差一个？嘿嘿~', 2);
  }
}
