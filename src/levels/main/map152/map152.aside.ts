import { later, until } from '@/engine';
import { Aside, face, play, say, wornBy } from '@/level/kit';
import type { map152 } from './map152';

/** They had not expected anybody from above. One whose window is broken has gone out. */
export class Residents extends Aside {
  override during(level: map152) {
    return [
      until(() => level._bInHose),
      later(() => {
        const atHome = [level.nodeB6NPC, level.nodeB3NPC].filter(({ opacity }) => opacity > 0);
        const cry = wornBy(level.nodeRole, 'maozi')
          ? '鬼啊！糖都给你！'
          : '从天上来要糖？\n都给你！';
        return [
          ...atHome.flatMap((who) => [face(who, 'right'), play(who, 'jingxia')]),
          ...atHome.slice(0, 1).map((who) => say(who, cry, { hold: 2 })),
        ];
      }),
    ];
  }
}
