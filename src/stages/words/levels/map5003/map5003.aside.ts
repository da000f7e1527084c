import { meanwhile, until } from '@/engine';
import { Aside, lastWord, say } from '@/level/kit';
import { reveal } from '@/stages/words/kit';
import type { map5003 } from './map5003';

/** The fire's strength from which he fears for it. */
const LOW = 0.55;

/** He is afraid of the dark, and somebody in the tent has not slept all night. */
export class Neighbour extends Aside {
  override during({ nodeFire: fire, nodeRole }: map5003) {
    return [until(() => fire.scale < LOW), say(nodeRole, '火要灭了！')];
  }

  override atWin(level: map5003) {
    const tent = level.find('tent')!;
    return [
      meanwhile(reveal(0.3, level.find('eyes')!)),
      lastWord(tent, '砍了一晚上，\n还让不让人睡！', { toThe: 'right' }),
    ];
  }
}
