import { all, call, delay, jumpTo, later, moveBy, on } from '@/engine';
import { cutScene, GROUND_Y, setBodily, sound } from '@/level/kit';
import { BOAT } from './layout';
import type { map150 } from './map150';
import { PLACE } from './Voyage';

const SOUND = { ashore: 173, wind: 193 };
/** From the boat's origin down to its keel. */
const KEEL = 17;
/** Seconds until it sets off, and of its leap onto the bank. */
const LEAP = { after: 1, seconds: 0.6, height: 70 };
/** Pixels that it goes over land, the seconds that takes, and the bumps on the way. */
const RIDE = { way: 3000, seconds: 11, bumps: 22, height: 9 };

/** The wind never stops, and so neither does the boat: it takes the door along, with him in it. */
export function sailAshore(level: map150): void {
  const { nodeShip, nodeDoorEnd: door } = level;
  const ship = nodeShip.node;
  const camera = level.getCameraNode();
  const y = GROUND_Y + KEEL;
  const bump = (x: number, height: number) =>
    jumpTo(RIDE.seconds, x + RIDE.way, height, RIDE.height, RIDE.bumps);
  cutScene(
    level,
    delay(LEAP.after),
    sound(SOUND.wind),
    call(() => {
      setBodily(ship, false);
      setBodily(door, false);
      ship.moveInto(door.parent!);
    }),
    on(ship, jumpTo(LEAP.seconds, door.x - BOAT.length / 2 - 40, y, LEAP.height)),
    sound(SOUND.ashore),
    all(
      on(ship, jumpTo(LEAP.seconds, door.x - PLACE.x, y, 0)),
      on(door, jumpTo(LEAP.seconds, door.x, y + PLACE.y, LEAP.height)),
    ),
    later(() =>
      all(
        on(ship, bump(ship.x, ship.y)),
        on(door, bump(door.x, door.y)),
        on(camera, moveBy(RIDE.seconds, door.x + RIDE.way - camera.x, 0)),
      ),
    ),
  );
}
