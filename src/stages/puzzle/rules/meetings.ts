import type { PuzzlePiece } from '../table/PuzzlePiece';
import type { Table } from '../table/Table';

/** Two pieces meet when one is dropped on the other in the tray, or packed beside it. */
export type Meeting = 'drop' | 'nearby';

/** Seconds in which one piece reaches the other, and those that every rule takes on top of its own. */
export const APPROACH = 0.1;
export const LEAD_IN = APPROACH + 1 / 60;

/** A rule's `mergeType` tells who goes; from this value on it is a rule for neighbours. */
const NEARBY = 4;
const GOES = { both: 0, other: 1, mover: 2 };

interface Rule {
  mergeType: number;
}

export const meetingOf = ({ mergeType }: Rule): Meeting => (mergeType < NEARBY ? 'drop' : 'nearby');

export function whoGoes({ mergeType }: Rule): { bMover: boolean; bOther: boolean } {
  const kind = mergeType < NEARBY ? mergeType : mergeType - NEARBY;
  return {
    bMover: kind === GOES.both || kind === GOES.mover,
    bOther: kind === GOES.both || kind === GOES.other,
  };
}

/** Those that the piece has just met. Of several under a dropped piece, the one it covers most is meant first. */
export function metBy(table: Table, piece: PuzzlePiece, meeting: Meeting): PuzzlePiece[] {
  const others = table.tray.othersThan(piece);
  if (meeting === 'nearby') return others.filter((other) => piece.isBeside(other));
  return others
    .filter((other) => piece.overlapWith(other) > 0 || piece.isWithin(other))
    .sort((a, b) => piece.overlapWith(b) - piece.overlapWith(a));
}

/** Takes away the bystanders that a rule names. Asked at its start and at its result; the rule says which counts. */
export function clearExtra(
  table: Table,
  rule: { extraClearItemIds: number[]; bActionClearExtra: boolean },
  moment: 'start' | 'result',
): void {
  if (moment === (rule.bActionClearExtra ? 'start' : 'result'))
    table.removeAll(rule.extraClearItemIds);
}
