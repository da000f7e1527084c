import type { Stage } from './findStage';
import { type Machine, newGame } from './newGame';
import type { Play } from './play';
import { type Outcome, playStage, type Who } from './playStage';
import type { End } from './Referee';

/** Seconds after the end in which the dialog or the next attempt comes; what fails then counts, too. */
const AFTERMATH = 1.5;

/** Plays a stage in a new game. Whatever the game complains of is a fault. */
export async function tryPlay(
  stage: Stage,
  moves: Play,
  how: Who & Machine = {},
): Promise<Outcome> {
  const { host, nextFrame, pass } = await newGame(how);
  const outcome = await playStage(stage, moves, nextFrame, how);
  await pass(AFTERMATH);
  const faults = new Set([outcome.fault, ...host.complaints].filter(Boolean));
  return { ...outcome, fault: [...faults].join('\n') };
}

/** Why a play has failed; empty when it has ended as it should. */
export function whyFailed({ end, fault, lastMove }: Outcome, wanted: End): string {
  if (end === wanted && !fault) return '';
  return `${end} after ${lastMove || 'no move'}${fault ? `: ${fault}` : ''}`;
}
