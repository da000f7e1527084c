import { delay } from '@/engine';
import { Aside, lastWord, play, say, walkTo } from '@/level/kit';
import type { map113 } from './map113';

/** The monster throws down the glove, and is a bad loser. */
export class Challenge extends Aside {
  override during({ nodeMonster: monster }: map113) {
    return [delay(0.8), say(monster, '比三镖，敢来吗？', { hold: 2 })];
  }

  override atWin({ nodeMonster: monster, nodeRole: hero }: map113) {
    return [
      walkTo(monster, hero.x - 140),
      play(monster, 'dismayed'),
      lastWord(monster, '只说人别过线，\n没说线别过人', { at: { x: 30, y: 84 }, toThe: 'left' }),
    ];
  }
}
