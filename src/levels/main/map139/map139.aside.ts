import { call, delay, until } from '@/engine';
import { Aside, Retort, remark } from '@/level/kit';
import type { map139 } from './map139';

/** He looks closely at who lies before him. She says no more by then. */
export class SecondLook extends Aside {
  override during(level: map139) {
    const { nodeRole: hero, nodeGirlRole: girl } = level;
    const mayLook = () => level.gameEvent === 'tripped' && !level.controls.isHeld;
    return [
      until(mayLook),
      call(() => {
        Object.assign(girl.getComponent(Retort)!, { by: hero, line: '手太滑，\n颜色蹭不掉！' });
      }),
      delay(1),
      call(() => mayLook() && remark(hero, '咦，这毛球好像掉色？', 2)),
    ];
  }
}
