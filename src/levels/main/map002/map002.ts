import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GROUND_Y, remark } from '@/level/kit';

/** From here on he jumps at the ledge, and in vain unless he stands on the crate. */
const FOOT_OF_LEDGE = 90;

/** What the door remarks at some of his vain jumps. */
const REMARKS: Record<number, string> = {
  1: '就差\n一点点~',
  2: '腿短不是\n你的错……',
  4: '那边的箱子\n是干嘛的？',
};

/** 想办法跳上去 The ledge is a little too high for him. The crate that he turns his back on is just what he lacks. */
export class map002 extends mapBase {
  nodeDoorEnd = bind();

  private _jumps = 0;

  override jump(): void {
    super.jump();
    const { x, y } = this.nodeRole;
    if (x < FOOT_OF_LEDGE || y > GROUND_Y + 10) return;
    const line = REMARKS[++this._jumps];
    // To the far side: he jumps at the near one.
    if (line) remark(this.nodeDoorEnd, line, 1.4, { toThe: 'right' });
  }
}
