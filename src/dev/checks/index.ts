import { builtStages, findStages } from '../play/findStage';
import { newGame } from '../play/newGame';
import { playFileNames } from '../play/playFiles';
import type { Check, Options, Verdict } from './Check';
import { playthroughs } from './playthroughs';

const CHECKS = { playthroughs } satisfies Record<string, Check>;

/** One check at one place: what a worker is given at a time. */
export interface Task {
  check: keyof typeof CHECKS;
  place: string;
  options: Options;
}

/** Tasks for the named places, or for all. */
export async function plan(
  wanted: Partial<Record<Task['check'], Options>>,
  names: string[],
): Promise<Task[]> {
  await newGame();
  const built = builtStages();
  const checks = Object.entries(wanted) as [Task['check'], Options][];
  const othersOf = (check: Task['check']) => (CHECKS[check] as Check).others ?? [];
  const others = checks.flatMap(([check]) => othersOf(check));
  for (const name of names.length ? names : playFileNames) {
    if (others.includes(name) || findStages(name, built).length) continue;
    throw new Error(`No stage that is built goes by the name ${name}.`);
  }
  const stages = names.length ? names.flatMap((name) => findStages(name, built)) : built;
  return checks.flatMap(([check, options]) => {
    const more = othersOf(check).filter((name) => !names.length || names.includes(name));
    const places = [...more, ...CHECKS[check].places([...new Set(stages)])];
    return places.map((place) => ({ check, place, options }));
  });
}

export async function work({ check, place, options }: Task): Promise<Verdict[]> {
  await newGame();
  return CHECKS[check].run(place, options);
}
