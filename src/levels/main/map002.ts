import { bind } from '@/framework';
import { Speech } from '@/level/kit';
import { mapBase } from '@/level/mapBase';

/** What the door remarks at some of his jumps, as long as he is down there. */
const REMARKS: Record<number, string> = {
  1: '就差\n一点点~',
  3: '腿短不是\n你的错……',
  5: '那边的箱子\n是干嘛的？',
};

/** 想办法跳上去 The ledge is a little too high for him. The crate that he turns his back on is just what he lacks. */
export class map002 extends mapBase {
  nodeBubble = bind(Speech);

  private _jumps = 0;

  override jump(): void {
    super.jump();
    const remark = REMARKS[++this._jumps];
    if (remark) this.nodeBubble.say(remark);
  }
}
