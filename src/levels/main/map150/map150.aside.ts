import { all, call, jumpBy, jumpTo, moveBy, on } from '@/engine';
import { Aside, GROUND_Y, setBodily, sound } from '@/level/kit';
import { BOAT } from './layout';
import type { map150 } from './map150';
import { PLACE } from './Voyage';

const SOUND = { ashore: 173, wind: 193 };
/** Height of the boat that stands on its keel. */
const ON_LAND = GROUND_Y + 17;
const RIDE = { seconds: 11, way: 3000, bumps: 22, height: 9 };

/** The wind never stops, and so neither does the boat: it takes the door along, with him in it. */
export class SailsOn extends Aside {
  override atWin(level: map150) {
    const { nodeDoorEnd: door, nodeShip } = level;
    const ship = nodeShip.node;
    const ride = () => jumpBy(RIDE.seconds, RIDE.way, 0, RIDE.height, RIDE.bumps);
    return [
      sound(SOUND.wind),
      call(() => {
        setBodily(ship, false);
        setBodily(door, false);
        ship.moveInto(door.parent!);
      }),
      on(ship, jumpTo(0.6, door.x - BOAT.length / 2 - 40, ON_LAND, 70)),
      sound(SOUND.ashore),
      all(
        on(ship, jumpTo(0.6, door.x - PLACE.x, ON_LAND, 0)),
        on(door, jumpTo(0.6, door.x, ON_LAND + PLACE.y, 70)),
      ),
      all(
        on(ship, ride()),
        on(door, ride()),
        on(level.getCameraNode(), moveBy(RIDE.seconds, RIDE.way, 0)),
      ),
    ];
  }
}
