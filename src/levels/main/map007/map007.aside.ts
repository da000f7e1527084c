import { delay, until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import { Aside, say } from '@/level/kit';

/** As long as the water runs far away, the title is right, and the door says so. */
export class DoorKnowsBetter extends Aside {
  override during(level: mapBase) {
    const [door, pipe, fire] = ['CC_nodeDoorEnd', 'drag', 'CC_nodeFire'].map(
      (it) => level.find(it)!,
    );
    const runsFarAway = () => pipe.getComponent(GameWaterMaker)!.bOpend && pipe.x > door.x;
    return [
      until(runsFarAway),
      delay(1.4),
      until(runsFarAway),
      say(door, '看吧，远水\n救不了近火~', { hold: 1.4 }),
      until(() => !fire.activeInScene),
      say(door, '……我收回\n刚才那句', { hold: 1.4 }),
    ];
  }
}
