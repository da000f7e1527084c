import { meanwhile, until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, say } from '@/level/kit';

/** The door enjoys its swing, as long as it has one. */
export class DoorSwings extends Aside {
  override during(level: mapBase) {
    const [door, knot] = [level.find('CC_nodeDoorEnd')!, level.find('knot')!];
    return [
      meanwhile(
        until(() => !knot.active),
        say(door, '我的蝴蝶结！', { open: 0.1 }),
      ),
      until(() => door.y > -80),
      say(door, '哟呼~', { below: true }),
      until(() => knot.active && door.y > -20),
      say(door, '哇！都能看见\n岸上的你啦！', { below: true }),
    ];
  }
}
