/*
 * Holds what a player may do at random, and draws from it by weight. `whimOf` picks an entry for a
 * taste, and the caller then runs its `once` with a player and the same dice, which choose side,
 * time and target only at that moment. So the things on offer are those that can be touched when
 * the whim begins.
 */
import { app, type Node, type Vec2 } from '@/engine';
import { touchables } from '@/play/aim';
import type { Dice } from '@/play/Dice';
import type { LevelPlayer, Side } from '@/play/LevelPlayer';

/** Who has only thumbs for walking, or only eyes for things, finds other dead ends. */
export type Taste = 'walks' | 'touches' | 'all';

/** Something that players do without a plan. */
export interface Whim {
  words: string;
  /**
   * Weights, not percentages: they count against the sum of their column, which is 105 for
   * `walks`. A whim of weight 0 isn't drawn for that taste.
   */
  often: Record<Taste, number>;
  once(player: LevelPlayer, dice: Dice): Promise<unknown>;
}

const HUD = /^CC_button(Restart|Stop|Tip)$|nodeTouch(Left|Right|Jump|Up|Down)/;

/** What there is to touch beside pads and buttons. */
export const things = (): Node[] => touchables().filter(({ name }) => !HUD.test(name));

/** Pixels each way. */
const SURFACE = 500;

const sideOf = (dice: Dice): Side => (dice.next() < 0.65 ? 'right' : 'left');
const timeOf = (dice: Dice): number => dice.pick([0.15, 0.4, 0.8, 1.5, 3]);
const spotOf = (dice: Dice): Vec2 => ({ x: dice.between(-480, 480), y: dice.between(-260, 260) });
/** Of a surface that fills the screen some place is touched. */
const thingOf = (dice: Dice): Node | Vec2 => {
  // With nothing to touch, a random spot serves. A thing of 900 by 80 is still touched itself, as
  // its shorter side is below 500; one of 960 by 640 gives way to a spot.
  const all = things();
  const thing = all.length ? dice.pick(all) : null;
  return thing && Math.min(thing.width, thing.height) < SURFACE ? thing : spotOf(dice);
};

const WHIMS: Whim[] = [
  {
    words: 'walks',
    often: { walks: 45, touches: 10, all: 24 },
    async once({ hold, letGo, wait }, dice) {
      const side = sideOf(dice);
      await hold(side);
      await wait(timeOf(dice));
      await letGo(side);
    },
  },
  {
    words: 'jumps to a side',
    often: { walks: 30, touches: 5, all: 18 },
    async once({ hold, letGo, wait, jump }, dice) {
      const side = sideOf(dice);
      await hold(side);
      await wait(timeOf(dice) / 3);
      await jump();
      await wait(0.7);
      await letGo(side);
    },
  },
  {
    words: 'jumps',
    often: { walks: 10, touches: 0, all: 4 },
    once: ({ jump }) => jump(),
  },
  {
    words: 'rubs a thing',
    often: { walks: 0, touches: 10, all: 6 },
    once: ({ rub }, dice) => rub(thingOf(dice), 4),
  },
  {
    words: 'taps a thing',
    often: { walks: 0, touches: 35, all: 16 },
    once: ({ tap }, dice) => tap(thingOf(dice)),
  },
  {
    words: 'drags a thing',
    often: { walks: 0, touches: 25, all: 15 },
    once: ({ drag }, dice) => drag(thingOf(dice), dice.next() < 0.4 ? thingOf(dice) : spotOf(dice)),
  },
  {
    words: 'draws a finger across the screen',
    often: { walks: 0, touches: 5, all: 3 },
    once: ({ draw }, dice) => draw([spotOf(dice), spotOf(dice), spotOf(dice)]),
  },
  {
    words: 'goes to an action button and presses it',
    often: { walks: 10, touches: 12, all: 10 },
    async once({ hold, letGo, wait, tap, actionButton }, dice) {
      const side = sideOf(dice);
      const until = app.time + timeOf(dice);
      await hold(side);
      // Looks for a button every 0.1 s while he walks, and stops early once there is one.
      while (app.time < until && !actionButton()) await wait(0.1);
      await letGo(side);
      // Asked anew, since he may have walked the whole time without meeting a button.
      const button = actionButton();
      if (button) await tap(button);
    },
  },
  {
    words: 'waits',
    often: { walks: 10, touches: 5, all: 8 },
    once: ({ wait }, dice) => wait(2 * timeOf(dice)),
  },
];

export function whimOf(dice: Dice, taste: Taste = 'all'): Whim {
  let lot = dice.next() * WHIMS.reduce((sum, { often }) => sum + often[taste], 0);
  // `lot` shrinks from entry to entry, and the first to bring it below zero wins. For `walks`, a
  // roll of 0.8 gives 84, then 39, 9 and -1, so he jumps.
  return WHIMS.find(({ often }) => (lot -= often[taste]) < 0) ?? WHIMS[0];
}
