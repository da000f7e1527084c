/*
 * Plays the whole climb once, ledge by ledge in the order in which the stages name them, and
 * exports it with three timings of the jumps. Most hops need no timing; wind and mist are waited
 * for by their names.
 */
import { climb, type PlainRoute, SPARE } from '@/stages/climbing/play';

const toSummit: PlainRoute = async ({ player, hop, hopOnto, soar, over, feint, begins, ends }) => {
  await hop('foot1', 'foot2', 'foot3', 'foot4', 'foot5', 'camp1');
  await hop('ice1', 'ice2', 'iceRest', 'ice3', 'ice4', 'camp2');
  await hop('car', 'station', 'lift', 'upperStation', 'camp3');
  await hop('crust1', 'crust2', 'crust3', 'crust4', 'crust5', 'camp4');

  await hop('bounce1');
  await soar('spring1', 'bounce2');
  await soar('spring2', 'bounce3');
  await hop('camp5');

  await hop('colony1');
  await over('colony1', -150, 150);
  await hop('colonyRest', 'colony2');
  // The way leads back to the left here, so the signs are the reverse of those on the first
  // colony.
  await over('colony2', 150, -150);
  await hop('camp6');

  // The wind blows for 1.8 s out of 4.4, so a jump at its end has 2.6 s of calm before it.
  for (const ledge of ['gust1', 'gust2', 'gust3', 'gust4', 'gust5', 'camp7']) {
    await hopOnto(ledge, { when: ends('wind') });
  }

  // Jumping as it appears leaves the most of its 3.8 s for standing on it.
  await hopOnto('mist1', { when: begins('mist1') });
  await hop('mist2', 'shelter', 'chute1', 'chute2', 'camp8');

  await feint();
  await hop('shy', 'ridge', 'summit');
  await player.walk('right');
};

export const win = climb(toSummit);
export const winJumpingEarly = climb(toSummit, -SPARE);
export const winJumpingLate = climb(toSummit, SPARE);
