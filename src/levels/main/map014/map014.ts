import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { Remarks, remark, wobble } from '@/level/kit';
import { passTap } from '@/level/touch/AnswersTry';

const PULLED = ['别拽我，\n我和大海相对静止~', '我没动，\n因为大海没动', '有本事\n你拽大海呀！'];
/** Pixels between raft and shore at which it has arrived. */
const NEAR = 8;

/** 相对运动 The door lies still on the water, and can't be pulled across it. So the water has to come. */
export class map014 extends mapBase {
  nodeBubble = bind();
  nodeRaft = bind();
  nodeShore = bind();
  nodeWater = bind();

  /** x of the raft while the water is where it was. */
  private _mooring = 0;
  private _retorts = new Remarks(PULLED);
  private _bArrived = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._mooring = this.nodeRaft.x;
    registerTouchHandler(this.nodeRaft, this.onTouchRaft, this);
    // The duck on it answers, too.
    registerTouchHandler(this.nodeWater, passTap);
    // The water under the sand is out of reach.
    registerTouchHandler(this.nodeShore, () => {});
  }

  onTouchRaft({ name }: EventTouchEx): void {
    if (name !== 'began') return;
    wobble(this.nodeRaft);
    this._retorts.by(this.nodeBubble, 1.8);
  }

  override update(dt: number): void {
    super.update(dt);
    this.nodeRaft.x = this._mooring + this.nodeWater.x;
    const gap = this.nodeRaft.x - this.nodeRaft.width / 2 - this.nodeShore.x;
    if (this._bArrived || gap > NEAR) return;
    this._bArrived = true;
    remark(this.nodeBubble, '我可没动！\n是岸自己过来的', 2);
  }
}
