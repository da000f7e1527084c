import { call } from '@/engine';
import { Aside, onLetGo, remark, TRIED } from '@/level/kit';
import type { map537 } from './map537';

/** Length of the hose from which on it looks as if it stuck to the door. */
const NEAR = 290;

/** The doors that caught him in the main line. */
export class DoorsInVain extends Aside {
  override during(level: map537) {
    const mock = () => {
      if (level._bMonsterShow && !level._bMonsterCatch)
        remark(level.nodeMonster, '顶门？这回我不跑了！', 1.4, { toThe: 'right' });
    };
    const listen = (side: string) => call(() => level.find(`CC_nodeTouch${side}`)!.on(TRIED, mock));
    const { nodeGZ: pipe, nodeRole: hero } = level;
    const miss = () => pipe.width >= NEAR && remark(hero, '还差一点，没接上');
    return [listen('Left'), listen('Right'), call(() => onLetGo(pipe, miss))];
  }
}
