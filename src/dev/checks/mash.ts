/*
 * Plays stages with thoughtless key habits and reports a stage that one of them wins. `habitOf`
 * turns a seed into a habit: words for the report and one round of moves. `run` repeats that round
 * until the player is over or his stamina is spent, goes on seed by seed and stops at the first
 * win.
 */
import { RigidBody } from '@/engine';
import { Dice } from '@/play/Dice';
import { findStage } from '@/play/findStage';
import type { LevelPlayer, Side } from '@/play/LevelPlayer';
import { newGame } from '@/play/newGame';
import { playFileOf } from '@/play/playFiles';
import { playStage } from '@/play/playStage';
import { type Check, traceMove } from './Check';
import { controlsOf } from './playthroughs';

/** Seconds for which one habit is kept up. */
const STAMINA = 14;
/** px/s downwards: he has lost the ground. */
const FALLING = 20;

/** What a player does who has not looked for the trick; he does it again and again. */
type Habit = [words: string, once: (player: LevelPlayer) => Promise<void>];

const holds = (side: Side): Habit => [`holds ${side}`, ({ walk }) => walk(side)];

const hops = (side: Side, beat: number, delay: number): Habit => [
  `holds ${side} and jumps every ${beat.toFixed(2)} s, ${delay.toFixed(2)} s into the beat`,
  async ({ hold, wait, jump }) => {
    await hold(side);
    await wait(delay);
    await jump();
    // The rest of the beat. `delay` may be at most `beat - 0.1`, or this wait would be negative; a
    // beat of 0.2 without delay leaves 0.1 s.
    await wait(beat - delay - 0.1);
  },
];

const taps = (rate: number, withJumps: boolean): Habit => [
  `taps right ${rate} times a second${withJumps ? ' and jumps' : ''}`,
  async ({ hold, letGo, wait }) => {
    for (const move of withJumps ? (['right', 'jump'] as const) : (['right'] as const))
      await hold(move);
    // Down for 60 percent of a tap and up for the rest: at 6 taps a second that is 0.1 s and about
    // 0.067 s.
    await wait(0.6 / rate);
    await letGo('right');
    await letGo('jump');
    await wait(0.4 / rate);
  },
];

const jumpsAfterLedges = (delay: number): Habit => [
  `holds right and jumps ${delay.toFixed(2)} s after a ledge`,
  async (player) => {
    // A hero without a body counts as standing still.
    const speed = () => player.hero.getComponent(RigidBody)?.linearVelocity.y ?? 0;
    await player.hold('right');
    await player.until(() => speed() < -FALLING);
    await player.wait(delay);
    await player.jump();
    // The round ends only on the ground, so the fall from his own jump is not taken for the next
    // ledge.
    await player.landed();
  },
];

/** The plain habits first; the rest differ from seed to seed. */
function habitOf(seed: number): Habit {
  const plain = [holds('right'), hops('right', 0.2, 0), taps(6, false), jumpsAfterLedges(0.03)];
  // Seeds 1 to 4 get these. From 5 on the index is past the end and the dice decide.
  if (plain[seed - 1]) return plain[seed - 1];
  const dice = new Dice('habit', seed);
  const beat = dice.between(0.3, 3);
  // Rolls a new delay at each call, within the limit that `hops` needs; the beat is the same for
  // all.
  const hopping = (side: Side) => hops(side, beat, dice.between(0, beat - 0.1));
  const rare = [holds('left'), hopping('left')];
  // Three of the six places hop to the right. Every sixth seed gets a rare habit, and dividing by
  // 6 makes these take turns: seed 5 holds left, seed 11 hops left. The remainder by 2 would be 1
  // for both.
  return [
    hopping('right'),
    jumpsAfterLedges(dice.between(0, 0.5)),
    hopping('right'),
    taps(dice.whole(3, 10), dice.next() < 0.5),
    hopping('right'),
    rare[Math.floor(seed / 6) % rare.length],
  ][seed % 6];
}

/** Keys alone, without a thought, must not get round the trick. */
export const mash: Check = {
  takes: (stage) => !stage.isRepeat && controlsOf(stage).includes('pads'),

  // Counted from seed 1, the short form tries the four plain habits and two rolled ones.
  async run(place, { seed: firstSeed, isShort, runs = isShort ? 6 : 36, trace }) {
    const stage = findStage(place);
    const { terms } = await playFileOf(stage);
    // Where the stage's terms say that keys are the trick, a win by keys proves nothing, so it
    // passes unplayed with that reason.
    if (terms?.keysAreTheTrick) return [{ passed: true, text: `mash: ${terms.keysAreTheTrick}` }];

    let seconds = 0;
    for (let seed = firstSeed; seed < firstSeed + runs; seed++) {
      const [words, once] = habitOf(seed);
      // Each habit gets a game of its own, started with the same seed.
      const { nextFrame } = await newGame({ seed });
      const moves = async (player: LevelPlayer) => {
        while (!player.isOver()) await once(player);
      };
      const onMove = trace ? traceMove : undefined;
      const outcome = await playStage(stage, moves, nextFrame, { stays: STAMINA, onMove });
      seconds += outcome.seconds;
      // Losing and running out of time are both fine; only a win ends the loop.
      if (outcome.end !== 'won') continue;
      // The second line holds the options that play just this habit again.
      const text = `mash: won without the trick by one who ${words}\n--mash --seed ${seed} --runs 1`;
      return [{ passed: false, text, seconds }];
    }
    return [{ passed: true, text: `mash: ${runs} habits win nothing`, seconds }];
  },
};
