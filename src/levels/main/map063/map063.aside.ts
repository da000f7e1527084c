import { call, meanwhile, type Node, until } from '@/engine';
import { GameKey } from '@/level/components/GameKey';
import { Aside, GROUND_Y, overlaps, rattle, say, whenever } from '@/level/kit';
import type { map063 } from './map063';

/** x at which he hears that the crates aren't empty. */
const AT_THE_CRATES = -290;

/** The river god asks after whatever falls in, the hero included; and the lock takes no key from a finger. */
export class FromTheDeep extends Aside {
  override during(level: map063) {
    const { nodeRole: hero, nodeKey: silver, nodeKeyGold: gold } = level;
    const [god, door] = [level.find('voice')!, level.find('nodeDoorFalse')!];
    const isHeldToLock = (key: Node) =>
      key.active && !key.getComponent(GameKey)!.bTake && overlaps(key, door);
    return [
      meanwhile(
        until(() => hero.y < GROUND_Y - 20),
        say(god, '你掉的是这颗金蛋，\n还是这颗银蛋？', { hold: 1.8 }),
      ),
      meanwhile(
        until(() => gold.active),
        say(god, '……你说是就是吧'),
      ),
      meanwhile(
        until(() => hero.x > AT_THE_CRATES && level._countBoxFall === 0),
        say(hero, '箱子里叮当响……'),
      ),
      whenever(
        () => isHeldToLock(silver) || isHeldToLock(gold),
        call(() => rattle(door)),
        say(door, '手指可拧不动钥匙！'),
      ),
    ];
  }
}
