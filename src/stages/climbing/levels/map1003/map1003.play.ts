/*
 * Plays the desert by script, with a second jump wherever `again` or a delay is given. The routes
 * build on each other, from the cacti to the temple, the brink and the peak, and the losing runs
 * leave them at the spot where they make their one mistake. The delay decides the shape of a jump,
 * so a change to either constant touches many places.
 */
import { climb, type PlainRoute, SPARE } from '@/stages/climbing/play';

/** Seconds to the second jump: for height, and for distance. */
const HIGH = 0.4;
/**
 * Not the `FAR` of the level kit, which is a distance.
 */
const FAR = 0.65;

const toShoot: PlainRoute = async ({ player, walkTo, hopOnto, over }) => {
  await hopOnto('mesa', { again: HIGH });
  await walkTo('mesa', 160);
  await player.wait(0.6);
  await hopOnto('cactusField', { again: FAR });
  await over('cactus1', -225, 150, HIGH);
};

const toTemple: PlainRoute = async (climber) => {
  const { hop, hopOnto, over } = climber;
  await toShoot(climber);
  await over('cactus2', -225, 150, HIGH);
  await hop('shore', 'pillar1');
  // The first pillar is one plain hop of 130 px away; these gaps are 240, 150 and 240.
  for (const pillar of ['pillar2', 'pillar3', 'porch']) await hopOnto(pillar, { again: HIGH });
};

const toBrink: PlainRoute = async (climber) => {
  const { player, hop, over, dash, walkTo } = climber;
  await toTemple(climber);
  // Plain hops on purpose: under the ceiling a second jump ends in the spikes, as
  // `loseUnderTheCeiling` shows.
  await hop('nave', 'court');
  await dash('stamper1', -110, 110);
  // Passes two stampers in one go: 660 + 230 = 890 is 110 past the third one at 780.
  await dash('stamper2', -110, 230);
  await hop('flats');
  await over('nest', -200, 200, 0.5);
  await walkTo('cobra', -120);
  await player.wait(1.9);
  await hop('brink');
};

const toPeak: PlainRoute = async (climber) => {
  const { player, hop, hopOnto, walkTo, dodge, begins } = climber;
  await toBrink(climber);
  // Jumps as the storm rises, to be carried along. `loseWithoutTheWind` makes the same jump as it
  // dies down.
  await hopOnto('island', { again: FAR, wind: 200, when: begins('storm') });
  await hop('slab1');
  await hopOnto('slab2', { again: FAR });
  await hopOnto('haze1', { when: begins('haze1') });
  await hop('haze2', 'oasis', 'carpet');

  // Goes back to the same spot on the carpet for each eagle, since the last dodge has moved him.
  for (const eagle of ['eagle1', 'eagle2']) {
    await walkTo('carpet', -65);
    await dodge(player.find(eagle), 130);
    await player.wait(0.5);
  }
  // Waits for a place rather than a time, as the dodges before it take no fixed number of seconds.
  await player.until(() => player.find('flight').x > 990, 'the carpet has arrived');
  await hop('peakFoot');
  await hopOnto('peak', { again: HIGH });
  await player.walk('right');
};

export const win = climb(toPeak);
export const winJumpingEarly = climb(toPeak, -SPARE);
export const winJumpingLate = climb(toPeak, SPARE);

export const loseOnTheSmallCactus = climb(async (climber) => {
  // Without offsets or a delay this is a single jump, which the risen cactus is too tall for.
  await toShoot(climber);
  await climber.over('cactus2');
});

export const loseUnderTheCeiling = climb(async (climber) => {
  await toTemple(climber);
  await climber.hopOnto('nave', { again: HIGH });
});

export const loseWithoutTheWind = climb(async (climber) => {
  await toBrink(climber);
  await climber.hopOnto('island', { again: FAR, wind: 200, when: climber.ends('storm') });
});
