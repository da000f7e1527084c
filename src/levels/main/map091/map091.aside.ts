import { until } from '@/engine';
import { Aside, relax, say, vanish } from '@/level/kit';
import type { map091 } from './map091';

/** One weapon is never enough for him, but he dances without any. */
export class WantsBoth extends Aside {
  override during({ nodeRole: hero, nodeButtons, buttonSpecialWeapon }: map091) {
    return [
      until(() => nodeButtons.isReady),
      say(hero, '只能带一件去决斗？\n都想要！'),
      until(() => buttonSpecialWeapon[2].active),
      say(hero, '合体了！'),
    ];
  }

  override atWin({ nodeRole: hero, curWeaponNode }: map091) {
    return [vanish(curWeaponNode!), relax(hero)];
  }
}
