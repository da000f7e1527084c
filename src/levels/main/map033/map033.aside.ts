import { call, Label, meanwhile, until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, say, standsOn } from '@/level/kit';

/** The door has never flown before, and the title finds its own answer. */
export class Plunge extends Aside {
  override during(level: mapBase) {
    const [island, door] = [level.find('island')!, level.find('CC_nodeDoorEnd')!];
    const { y } = island;
    const title = level.find('labelDesc')!.getComponent(Label)!;
    return [
      meanwhile(
        until(() => island.y < y - 25),
        say(door, '啊——坠落啦！'),
      ),
      until(() => standsOn(level._role, island)),
      call(() => void (title.text = '当然是飞跃！')),
    ];
  }
}
