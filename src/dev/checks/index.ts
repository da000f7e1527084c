/*
 * Turns a choice of checks and names into tasks and carries them out one by one. `plan` lists the
 * tasks; `work` starts a new game for one of them and returns its verdicts. A task is just two
 * strings, so it can be passed to a worker as plain data.
 */
import { Aside } from '@/level/kit';
import { allStages, chooseStages, type Stage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import { playFileNames } from '@/play/playFiles';
import type { Options, Verdict } from './Check';
import { mash } from './mash';
import { monkey } from './monkey';
import { pause } from './pause';
import { playthroughs } from './playthroughs';
import { silence } from './silence';
import { sloppy } from './sloppy';
import { stuck } from './stuck';
import { thumbs } from './thumbs';
import { tour } from './tour';

const CHECKS = { playthroughs, sloppy, mash, thumbs, pause, monkey, tour, silence, stuck };

/** One check at one place: what a worker is given at a time. */
export interface Task {
  check: keyof typeof CHECKS;
  place: string;
}

/** Tasks for the named places, or for all. */
export async function plan(checks: Task['check'][], names: string[]): Promise<Task[]> {
  await newGame();
  const known = allStages();
  const others = checks.flatMap((check) => CHECKS[check].others ?? []);
  // Places that are not stages are taken out before `chooseStages` looks the names up.
  const stageNames = (names.length ? names : playFileNames).filter(
    (name) => !others.includes(name),
  );
  const named = chooseStages(stageNames, known);
  const stages = names.length ? named : known;
  return checks.flatMap((check) => {
    // A check's own `takes` replaces the default entirely, so one that wants no repeats must say
    // so itself, as `mash` does.
    const { others = [], takes = (stage: Stage) => !stage.isRepeat } = CHECKS[check];
    const places = [
      ...others.filter((name) => !names.length || names.includes(name)),
      ...stages.filter(takes).map((stage) => stage.name),
    ];
    return places.map((place) => ({ check, place }));
  });
}

export async function work({ check, place }: Task, options: Options): Promise<Verdict[]> {
  await newGame();
  // Set for every task, also to false, so that nothing stays on from the task before.
  Aside.bSilenced = options.isBare ?? false;
  return CHECKS[check].run(place, options);
}
