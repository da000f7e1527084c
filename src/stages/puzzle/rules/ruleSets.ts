import type { PuzzlePiece } from '../table/PuzzlePiece';
import type { Table } from '../table/Table';
import { checkGroupMerge } from './groupMerge';
import { checkMerge } from './itemMerge';
import type { Meeting } from './meetings';
import { checkNoContact } from './noContact';

/** Answers a piece that was dropped or packed; true when a rule has taken over. */
export type RuleSet = (table: Table, piece: PuzzlePiece, meeting: Meeting) => boolean;

/** By a stage's `mergeType`. */
const RULE_SETS: Partial<Record<number, RuleSet>> = {
  1: checkMerge,
  2: checkGroupMerge,
  3: (table, piece, meeting) =>
    checkMerge(table, piece, meeting) || (meeting === 'nearby' && checkNoContact(table, piece)),
};

export const ruleSetOf = (mergeType: number): RuleSet => RULE_SETS[mergeType] ?? (() => false);
