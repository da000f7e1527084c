import { meanwhile, until } from '@/engine';
import { Aside, say, whenever } from '@/level/kit';
import type { map104 } from './map104';

/** He is careful with the glass, and can't stop playing. */
export class Addict extends Aside {
  override during(level: map104) {
    const { nodeRole: hero, nodeLeftEffect: knock, nodeKey: key } = level;
    return [
      meanwhile(whenever(() => knock.opacity > 0, say(hero, '轻点！\n再快就撞碎了'))),
      until(() => key.active && level._bRoleLocked),
      say(hero, '钥匙！\n……可我玩得停不下来', { hold: 1.6 }),
    ];
  }
}
