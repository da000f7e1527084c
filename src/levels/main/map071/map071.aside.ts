import { meanwhile, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map071 } from './map071';

/** The jumper before is still in his crater. */
export class LastJumper extends Aside {
  override during(level: map071) {
    const [mat, crater] = [level.nodeDianZi, level.find('CC_nodeCrater')!];
    return [
      meanwhile(
        until(() => Math.abs(mat.x - crater.x) < 110),
        say(crater, '下面还有人呢！'),
      ),
      say(level.find('CC_nodeJudgeSpine3')!, '又是摔在那儿……', { hold: 2.4 }),
    ];
  }
}
