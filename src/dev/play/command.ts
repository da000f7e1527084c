import { play, startHeadless } from '@/app/headless';
import type { Control } from './LevelPlayer';
import { type Outcome, type Play, playLevel } from './play';

/** Every level's moves, by the level's name. */
const files = import.meta.glob<{ win: Play; lose?: Play }>('/src/{levels,stages}/**/*.play.ts');

const nameOf = (path: string) => path.replace(/^.*\/|\.play\.ts$/g, '');

export interface Result extends Outcome {
  passed: boolean;
  /** Milliseconds of real time. */
  took: number;
  control: Control;
}

/**
 * Plays the named levels, or all, each with the keys and with two thumbs on the pads.
 * A level that can be lost in a way of its own is lost once as well.
 */
export async function playLevels(
  names: string[],
  report: (result: Result) => void,
): Promise<Result[]> {
  const host = await startHeadless();
  const nextFrame = () => play(host, 1 / 60);
  const results: Result[] = [];
  const wanted = Object.keys(files).filter((path) => !names.length || names.includes(nameOf(path)));
  for (const path of wanted) {
    const { win, lose } = await files[path]();
    const runs: [Play, Control, Outcome['end']][] = [
      [win, 'keys', 'won'],
      [win, 'pads', 'won'],
    ];
    if (lose) runs.push([lose, 'keys', 'lost']);
    for (const [moves, control, expected] of runs) {
      host.complaints.length = 0;
      const started = performance.now();
      const outcome = await playLevel(nameOf(path), moves, nextFrame, control);
      // A loss brings the next attempt, which must not burst in on the next level.
      if (outcome.end === 'lost') await play(host, 1);
      const fault = outcome.fault || host.complaints.join('\n');
      const passed = outcome.end === expected && !fault;
      const result = { ...outcome, fault, passed, control, took: performance.now() - started };
      results.push(result);
      report(result);
    }
  }
  return results;
}
