import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { remark, TRIED } from '@/level/kit';

/** 门飞起来啦！ Balloons carry the exit away. Burst them and it comes down again. */
export class map005 extends mapBase {
  nodeDoorEnd = bind();
  nodeBubble = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeDoorEnd.on(TRIED, () => remark(this.nodeBubble, '脚不沾地，\n恕不开门！'));
  }
}
