import type { Stage } from './findStage';
import { type Machine, newGame } from './newGame';
import type { Play } from './play';
import { type Outcome, playStage, type Who } from './playStage';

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

/** How a play of that name may end. Who is told that only a new attempt helps may still find his death. */
export function endsOf(way: string): Outcome['end'][] {
  if (way.startsWith('strand')) return ['stranded', 'lost'];
  return [way.startsWith('win') ? 'won' : 'lost'];
}

/** Why a play has failed; empty when it has ended as it should. */
export function whyFailed({ end, fault, lastMove }: Outcome, ...wanted: Outcome['end'][]): string {
  if (wanted.includes(end) && !fault) return '';
  return `${end} after ${lastMove || 'no move'}${fault ? `: ${fault}` : ''}`;
}
