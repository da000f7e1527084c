import { registerTouchHandler } from '@/framework';
import { Aside, remark, wobble } from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import type { map522 } from './map522';

/** In the main line they were the stepping stones. */
export class ButtonsHoldFast extends Aside {
  override during(level: map522) {
    const { buttonTip, buttonRestart, buttonStop } = sceneOf(level);
    for (const { node } of [buttonTip, buttonRestart, buttonStop]) {
      const holdFast = () => {
        wobble(node);
        remark(level.nodeRole, '这回按钮钉死了！');
      };
      registerTouchHandler(node, (event) => event.isPull() && holdFast(), this);
    }
    return [];
  }
}
