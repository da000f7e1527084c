import { Aside, face, lastWord, walkTo } from '@/level/kit';
import type { map079 } from './map079';
import { HOST } from './show';

/** There has to be a champion, and the host has seen what became of the last one. */
export class NewChampion extends Aside {
  override atWin({ nodeRoleMonster: host }: map079) {
    return [
      walkTo(host, HOST.spot - 60, { seconds: 0.8 }),
      face(host, 'right'),
      lastWord(host, '有请新冠军！\n……别长按我', { at: { x: -34, y: 84 }, toThe: 'left' }),
    ];
  }
}
