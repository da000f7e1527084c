import { delay, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map506 } from './map506';

/** Such blocks have always been good for coins. */
export class MissesCoins extends Aside {
  override during({ nodePassword, nodeRole }: map506) {
    return [
      until(() => nodePassword.some((tile) => tile.find('spr2')!.active)),
      delay(2.4),
      say(nodeRole, '咦，金币呢？'),
    ];
  }
}
