import { until } from '@/engine';
import { Aside, face, lastWord, play, say, walkTo } from '@/level/kit';
import type { map087 } from './map087';

/** He has lost his balloon, and still has the shot on his head. */
export class Plungerhead extends Aside {
  override during({ nodeRoleMonster: monster, nodeRoleMonsterSpine: figure }: map087) {
    return [
      until(() => figure.angle === 0),
      say(monster, '我的球，\n还给我……', { at: { x: 30, y: 110 }, hold: 1.8 }),
    ];
  }

  override atWin({ nodeRoleMonster: monster, nodeRole: hero }: map087) {
    return [
      walkTo(monster, hero.x - 150, { seconds: 1.2 }),
      face(monster, hero),
      play(monster, 'dismayed'),
      lastWord(monster, '拔完这个\n再回家行不？', { at: { x: 0, y: 30 }, toThe: 'left' }),
    ];
  }
}
