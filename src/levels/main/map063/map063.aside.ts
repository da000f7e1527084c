import { call, meanwhile, type Node, until } from '@/engine';
import { GameKey } from '@/level/components/GameKey';
import { Aside, GROUND_Y, overlaps, rattle, say, whenever } from '@/level/kit';
import type { map063 } from './map063';

/** The river god asks after whatever falls in, the hero included; and the lock takes no key from a finger. */
export class LostProperty extends Aside {
  override during(level: map063) {
    const [god, door] = [level.find('voice')!, level.find('nodeDoorFalse')!];
    const isHeldToLock = (key: Node) =>
      key.active && !key.getComponent(GameKey)!.bTake && overlaps(key, door);
    const egg = say(god, '你掉的是这颗金蛋，\n还是这颗银蛋？', { hold: 1.8 });
    return [
      meanwhile(
        until(() => level.nodeRole.y < GROUND_Y - 20),
        egg,
      ),
      whenever(
        () => [level.nodeKey, level.nodeKeyGold].some(isHeldToLock),
        call(() => rattle(door)),
        say(door, '手指可拧不动钥匙！'),
      ),
    ];
  }
}
