/*
 * Lets the hero cheer when he has the gold bag, and sigh at his first income if that came from a
 * stone.
 */
import { delay, later, meanwhile, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map102 } from './map102';

/** He does his sums. */
export class Accounts extends Aside {
  override during(level: map102) {
    const { nodeRole: hero, nodeMoney: purse } = level;
    return [
      meanwhile(
        until(() => level._bGotBag),
        delay(1.2),
        say(hero, '发财啦！\n好东西果然不挂牌'),
      ),
      until(() => purse.curMoneyCount > 0),
      later(() => (level._bGotBag ? null : say(hero, '照这么卖，\n得挖到下辈子……'))),
    ];
  }
}
