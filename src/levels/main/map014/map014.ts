import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { remark, wobble } from '@/level/kit';

/** 相对运动 The door lies still on the water, and can't be pulled across it. So the water has to come. */
export class map014 extends mapBase {
  nodeBubble = bind();
  nodeRaft = bind();
  nodeShore = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeRaft, this.onTouchRaft, this);
    // The water under the sand is out of reach.
    registerTouchHandler(this.nodeShore, () => {});
  }

  onTouchRaft({ name }: EventTouchEx): void {
    if (name !== 'began') return;
    wobble(this.nodeRaft);
    remark(this.nodeBubble, '别拽我，\n我和大海相对静止~', 1.8);
  }
}
