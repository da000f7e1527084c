import { bind } from '@/framework';
import { remark } from '@/level/kit';
import { BeeLevel, strokeCrosses } from '@/stages/line/kit';

const ABOVE_THE_LID = { at: { x: 0, y: 148 } };

/** The hero sits in a ditch, which seems to want no more than a lid. But a burrow leads into it, and the bees live at its other end. */
export class map3050 extends BeeLevel {
  nodeSky = bind();
  nodeParcel = bind();

  override taunt = ['CC_nodeBeeMaker', '滴了一路蜜，真好找~'] as const;

  override onMsgGameMap1(): void {
    if (!this._bDead && strokeCrosses(this.nodeRole, this.nodeSky)) {
      remark(this.nodeRole, '怎么还有后门！', 2, ABOVE_THE_LID);
    }
    super.onMsgGameMap1();
  }
}
