import { call, delay, until } from '@/engine';
import { Aside, remark, say } from '@/level/kit';
import type { TangleLevel } from '@/stages/pointline/kit/TangleLevel';

/** So many threads are tangled in a star, and in nothing else. */
const STAR = 5;

/** The cat dreams of a star, and is delighted when she gets one. */
export class WantsAStar extends Aside {
  override during(level: TangleLevel) {
    const cat = level.find('cat')!;
    return [
      delay(2),
      call(() => remark(cat, '呼……想要颗\n五角星……', 2)),
      until(() => level.tangled === STAR),
      say(cat, '五角星！\n谁也别动！'),
      say(level.nodeRole, '星星归她，\n门还捆着呢……', { hold: 2 }),
    ];
  }
}
