/*
 * Plays the space course ledge by ledge, on time, early and late. Names must match those in the
 * layout.
 */
import { type ChargedRoute, climbCharging, SPARE } from '@/stages/climbing/play';

const toStars: ChargedRoute = async ({ player, hop, hopOnto, soar, rideUpTo, begins }) => {
  await soar('launcher', 'pad1');
  await hop('pad2', 'camp1');
  await hop('belt1', 'belt2', 'belt3', 'camp2');

  // He leaves just as the slab lights up, to have its full 5.5 s.
  await hopOnto('hologram1', { when: begins('hologram1') });
  await hop('hologram2', 'relay');
  await hopOnto('hologram3', { when: begins('hologram3') });
  await hop('hologram4', 'camp3');

  // The weights repeat the factors of the fields; the climber reckons his flight with them.
  for (const ledge of ['light1', 'light2', 'camp4']) await hopOnto(ledge, { weight: 0.5 });
  await rideUpTo('dropOff');
  await hop('camp5', 'asteroid1', 'asteroid2', 'camp6', 'heavy1');
  for (const ledge of ['heavy2', 'heavy3', 'lift']) await hopOnto(ledge, { weight: 5 / 3 });

  await hop('comet1', 'comet2', 'comet3', 'comet4', 'lookout', 'lastStep', 'summit');
  await player.walk('right');
};

export const win = climbCharging(toStars);
export const winJumpingEarly = climbCharging(toStars, -SPARE);
export const winJumpingLate = climbCharging(toStars, SPARE);
