import { clone } from '@/engine';
import { Aside, lastWord, setBodily, walkTo } from '@/level/kit';
import type { map090 } from './map090';

/** One of those whom the shutter sent away comes by again. */
export class TooLate extends Aside {
  override atWin({ nodeMonster: template, nodeRole: hero }: map090) {
    const late = template.parent!.addChild(clone(template));
    setBodily(late, false);
    late.x = hero.x - 420;
    late.active = true;
    return [
      walkTo(late, hero.x - 130),
      lastWord(late, '咦？不是\n打烊了吗？', { at: { x: -30, y: 62 }, toThe: 'left' }),
    ];
  }
}
