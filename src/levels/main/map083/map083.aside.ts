import { delay, meanwhile, until } from '@/engine';
import { Aside, playOnce, say, whenever } from '@/level/kit';
import type { map083 } from './map083';

/** Half the width of the last gap, and the height below which a shark there bites nobody who jumps. */
const GAP = 40;
const PAST = -100;
/** The furball's words hide neither sharks nor door nor hero: beside it in the sky, or in the water under it. */
const ALOFT = { at: { x: -26, y: 30 }, toThe: 'left' } as const;
const AFLOAT = { below: true };

/** Who rides on the pink shark would rather get off. Once it has, it clears the sky for its friend. */
export class Seasick extends Aside {
  override during(level: map083) {
    const { nodeRole: hero, nodeMonster: monster, nodeSharkParent: sharks } = level;
    const pink = level.nodeShark1.node;
    const isGapFree = () =>
      sharks.children.every(({ x, y }) => Math.abs(x - monster.x) > GAP || y < PAST);
    return [
      meanwhile(
        whenever(
          () => pink.active,
          delay(0.8),
          say(pink, '呕……晕鲨！\n放我下去！', { hold: 1.6, toThe: 'left' }),
        ),
      ),
      until(() => level._bShowMonster),
      meanwhile(playOnce(hero, 'timen')),
      delay(0.3),
      say(monster, '踹得好！\n等我清个场！', { hold: 1.4, ...ALOFT }),
      until(isGapFree),
      say(monster, '清场完毕！', { hold: 2, ...AFLOAT }),
    ];
  }
}
