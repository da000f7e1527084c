import { app } from '@/engine';
import { findStage, type Stage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import type { PlayFile } from '@/play/play';
import { playFileOf } from '@/play/playFiles';
import { playStage } from '@/play/playStage';
import type { Check } from '../Check';
import { controlsOf } from '../playthroughs';
import { type Fate, fateOf, type Setting } from './fateOf';
import { meddled } from './meddle';

/** How often the same attempt has to end in nothing, whatever is tried after it. */
const RESCUES = 3;

async function countMoves(stage: Stage, { win, terms }: PlayFile): Promise<number> {
  const { nextFrame } = await newGame();
  let count = 0;
  const counting: typeof win = (player) =>
    win(
      meddled(player, ({ make }) => {
        count++;
        return make();
      }),
    );
  await playStage(stage, counting, nextFrame, { terms });
  return count;
}

/** Whoever has done something wrong must be able to go on, or lose, or be told to start over. */
export const stuck: Check = {
  /** Nothing leads out of the room behind the last line stage. */
  takes: ({ isRepeat, level }) => !isRepeat && level !== 'map3998',
  async run(place, { seed: firstSeed, isShort, runs = isShort ? 1 : 12, trace }) {
    const stage = findStage(place);
    // The short share asks only whether the hero is locked: of that no doubt is left.
    if (isShort && !controlsOf(stage).includes('pads')) return [];
    const file = await playFileOf(stage);
    const count = await countMoves(stage, file);
    const setting: Setting = { stage, file, count, onlyLocks: isShort, trace };

    const tally: Record<string, number> = {};
    const findings: string[] = [];
    let seconds = app.time;
    for (let seed = firstSeed; seed < firstSeed + runs; seed++) {
      let fate: Fate = { end: 'stuck', words: '' };
      for (let rescue = 0; rescue < RESCUES && fate.end === 'stuck'; rescue++) {
        fate = await fateOf(setting, seed, rescue);
        seconds += app.time;
      }
      tally[fate.end] = (tally[fate.end] ?? 0) + 1;
      if (fate.end !== 'stuck') continue;
      const command = `npm run play ${place} -- --stuck --seed ${seed} --runs 1 --trace`;
      findings.push(`${fate.words}\n  ${command}`);
    }
    const ends = Object.entries(tally).map(([end, count]) => `${count} ${end}`);
    const text = [`stuck: of ${runs} attempts ${ends.join(', ')}`, ...findings].join('\n');
    return [{ passed: !findings.length, text, seconds }];
  },
};
