/*
 * Plays the volcano from the first step to the exit by naming its ledges in order, once as planned
 * and twice with the spare margin taken off or added.
 */
import { type ChargedRoute, climbCharging, SPARE } from '@/stages/climbing/play';

const toRim: ChargedRoute = async ({ player, hop, hopOnto, soar, ends }) => {
  await hop('foot1', 'foot2', 'foot3', 'foot4', 'foot5', 'camp1');
  await hop('shore', 'stone1', 'stone2', 'nook1');

  // The bank overhangs the nook, so he leaps away from it and comes back off the wall.
  await hopOnto('bank1', { offWall: true });
  await hop('longJump', 'nook2');
  await hopOnto('bank2', { offWall: true });
  await hop('camp2', 'crust1', 'crust2', 'crust3', 'camp3');

  await hop('steam1');
  await soar('vent1', 'steam2');
  await soar('vent2', 'steam3');
  await hop('camp4', 'pumice1', 'pumiceRest', 'pumice2', 'pumiceEnd', 'camp5');
  await hop('fire1', 'fire2', 'fire3', 'fire4', 'fire5', 'camp6');

  // The breath sweeps over lair2; its end opens the longest gap, 5.6 s.
  await hop('lair1');
  await hopOnto('lair2', { when: ends('breath') });
  await hop('lair3', 'camp7', 'rim1', 'rim2', 'summit');
  await player.walk('right');
};

export const win = climbCharging(toRim);
export const winJumpingEarly = climbCharging(toRim, -SPARE);
export const winJumpingLate = climbCharging(toRim, SPARE);
