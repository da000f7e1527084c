import { app } from '@/engine';
import { findStage, type Stage } from '@/play/findStage';
import type { Control } from '@/play/LevelPlayer';
import { PHONES } from '@/play/newGame';
import { playFileOf, waysTo } from '@/play/playFiles';
import { endsOf, tryPlay, whyFailed } from '@/play/tryPlay';
import { KINDS } from '@/player/progress/kinds';
import { type Check, traceMove, type Verdict } from './Check';

/** On how many seeds a level with chance is won. */
const SEEDS = 6;

/** Kinds without pads are the same on every machine. */
export const controlsOf = (stage: Stage): Control[] =>
  KINDS[stage.stageType].bPads ? ['keys', 'pads'] : ['keys'];

/** Thumbs are on phones: another one for each stage, and for each of its runs. */
const shapeFor = (stage: Stage, control: Control, run: number) =>
  control === 'pads' ? PHONES[(stage.stageId + run) % PHONES.length] : undefined;

/** Every way to win with the keys and with thumbs; once every way to lose, and into a dead end. */
export const playthroughs: Check = {
  takes: () => true,

  async run(place, options) {
    const stage = findStage(place);
    const file = await playFileOf(stage);
    const { terms } = file;
    const controls = controlsOf(stage);
    const usual = terms?.chance ? SEEDS : controls.length;
    const wins = stage.isRepeat ? 1 : (options.runs ?? usual);
    const others = [...waysTo('lose', file), ...waysTo('strand', file)];
    const runs = [
      ...waysTo('win', file).flatMap((way) => Array.from({ length: wins }, (_, i) => ({ way, i }))),
      ...(stage.isRepeat ? [] : others.map((way) => ({ way, i: 0 }))),
    ];
    const onMove = options.trace ? traceMove : undefined;

    const verdicts: Verdict[] = [];
    for (const { way, i } of runs) {
      const [control, seed] = [controls[i % controls.length], options.seed + i];
      const shape = shapeFor(stage, control, i);
      const outcome = await tryPlay(stage, file[way], { control, seed, terms, shape, onMove });
      const why = whyFailed(outcome, ...endsOf(way));
      const phone = shape ? ` on ${shape.width}x${shape.height}` : '';
      const text = `${way} with ${control}${phone}, seed ${seed}, ${outcome.seconds.toFixed(1)} s\n${why}`;
      verdicts.push({ passed: !why, text, seconds: app.time });
    }
    return verdicts;
  },
};
