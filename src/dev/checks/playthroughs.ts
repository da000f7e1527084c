import { app } from '@/engine';
import { findStage, type Stage } from '@/play/findStage';
import type { Control } from '@/play/LevelPlayer';
import { playFileOf, waysTo } from '@/play/playFiles';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import { KINDS } from '@/player/progress/kinds';
import { type Check, traceMove, type Verdict } from './Check';

/** On how many seeds a level with chance is won. */
const SEEDS = 6;

/** Kinds without pads are the same on every machine. */
export const controlsOf = (stage: Stage): Control[] =>
  KINDS[stage.stageType].bPads ? ['keys', 'pads'] : ['keys'];

/** Every way to win with the keys and with thumbs, and every way to lose once. */
export const playthroughs: Check = {
  takes: () => true,

  async run(place, options) {
    const stage = findStage(place);
    const file = await playFileOf(stage);
    const { terms } = file;
    const controls = controlsOf(stage);
    const usual = terms?.chance ? SEEDS : controls.length;
    const wins = stage.isRepeat ? 1 : (options.runs ?? usual);
    const runs = waysTo('win', file).flatMap((way) =>
      Array.from({ length: wins }, (_, i) => ({ way, wanted: 'won' as const, i })),
    );
    const losses = waysTo('lose', file).map((way) => ({ way, wanted: 'lost' as const, i: 0 }));
    const onMove = options.trace ? traceMove : undefined;

    const verdicts: Verdict[] = [];
    for (const { way, wanted, i } of stage.isRepeat ? runs : [...runs, ...losses]) {
      const [control, seed] = [controls[i % controls.length], options.seed + i];
      const outcome = await tryPlay(stage, file[way], { control, seed, terms, onMove });
      const why = whyFailed(outcome, wanted);
      const text = `${way} with ${control}, seed ${seed}, ${outcome.seconds.toFixed(1)} s\n${why}`;
      verdicts.push({ passed: !why, text, seconds: app.time });
    }
    return verdicts;
  },
};
