import { meanwhile, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map009 } from './map009';

const PROTESTS = ['少一个气球，\n我照样飞~', '别戳啦！\n下面可是海！', '救命——'];

/** To who bursts its balloons, as he has learnt before: this time there is water below the door. */
export class DoorProtests extends Aside {
  override during({ node1, node2, node3, nodeBubble }: map009) {
    const burst = () => [node1, node2, node3].filter(({ active }) => !active).length;
    return PROTESTS.flatMap((line, i) => [
      until(() => burst() > i),
      meanwhile(say(nodeBubble.node, line)),
    ]);
  }
}
