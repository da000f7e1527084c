import { findStage } from '@/play/findStage';
import { SHAPES } from '@/play/newGame';
import { playFileOf } from '@/play/playFiles';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import { type Check, traceMove } from './Check';
import { controlsOf } from './playthroughs';

/** A level is to be won in nine of ten runs, and so many tell whether it is. */
const RUNS = 20;
const LEAST = 0.9;
const RATES = [30, 144];
const FAILURES_TOLD = 3;

/** The playthrough with late moves and stray fingers, on other seeds, frame rates and shapes. */
export const sloppy: Check = {
  async run(place, { seed: firstSeed, runs, isShort, trace }) {
    const stage = findStage(place);
    const { win, terms } = await playFileOf(stage);
    const controls = controlsOf(stage);
    const failures: string[] = [];
    let [count, seconds] = [0, 0];
    // A short check believes a few wins, but not a few losses.
    while (count < (runs ?? (isShort && (!failures.length || terms?.narrow) ? 3 : RUNS))) {
      const seed = firstSeed + count++;
      const control = controls[seed % controls.length];
      const rate = RATES[(seed >> 1) % RATES.length];
      const shape = SHAPES[seed % SHAPES.length];
      const onMove = trace ? traceMove : undefined;
      const how = { isSloppy: true, seed, control, rate, shape, terms, onMove };
      const outcome = await tryPlay(stage, win, how);
      seconds += outcome.seconds;
      const why = whyFailed(outcome, 'won');
      const machine = `${control}, ${rate} frames, ${shape.width}x${shape.height}`;
      if (why) failures.push(`--sloppy --seed ${seed} --runs 1 (${machine}): ${why}`);
    }

    const won = count - failures.length;
    const passed = won >= LEAST * count || !!terms?.narrow;
    const score = `sloppy: won ${won} of ${count}${terms?.narrow ? ` (${terms.narrow})` : ''}`;
    return [{ passed, seconds, text: [score, ...failures.slice(0, FAILURES_TOLD)].join('\n') }];
  },
};
