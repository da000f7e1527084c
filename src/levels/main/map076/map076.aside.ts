import { until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map076 } from './map076';

export class LongPieceWanted extends Aside {
  override during(level: map076) {
    const isLastOne = () => level._pieces.filter(({ bLanded }) => !bLanded).length === 1;
    return [
      until(() => isLastOne() && !level.nodeBox.bBroken),
      say(level.nodeRole, '就差一根\n长条了！'),
    ];
  }
}
