import { moveTo } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';
import type { PuzzlePiece } from '../table/PuzzlePiece';
import { SOUND } from '../table/sounds';
import type { Table } from '../table/Table';
import { APPROACH, clearExtra, LEAD_IN, type Meeting, meetingOf, metBy, whoGoes } from './meetings';

type Rule = TableRows['puzzle_merge_db'];

/** One thing is used on another: the knife cuts the pumpkin, the stove melts the ice. True when something happens. */
export function checkMerge(table: Table, piece: PuzzlePiece, meeting: Meeting): boolean {
  const rules = mgrCfg
    .getDbAndSortByField('puzzle_merge_db', 'id')
    .filter((rule) => rule.itemId1 === piece.itemId && meetingOf(rule) === meeting);
  for (const other of metBy(table, piece, meeting)) {
    const rule = rules.find(({ itemId2 }) => itemId2 === other.itemId);
    if (!rule) continue;
    doMergeAction(table, piece, other, rule);
    return true;
  }
  return false;
}

function doMergeAction(table: Table, piece: PuzzlePiece, other: PuzzlePiece, rule: Rule): void {
  const { x, y } = other.texGridNode;
  const room = table.board.clearMapGridItem(piece);
  piece.texGridNode.runAction(moveTo(APPROACH, x, y));
  table.after(APPROACH, () => actOut(table, piece, other, rule));
  table.after(LEAD_IN + rule.mergeActionTime, () => {
    bringResult(table, piece, other, rule);
    // What is not used up goes back to where it came from.
    const bRoomLeft = room.length > 0 && room.every((cell) => cell.itemId === null);
    if (piece.isValid && bRoomLeft) table.pack(piece, room);
    else if (piece.isValid) table.findHome(piece);
    table.checkEnd();
  });
}

function actOut(table: Table, piece: PuzzlePiece, other: PuzzlePiece, rule: Rule): void {
  if (rule.bActionHide1) piece.hide();
  if (rule.bActionHide2) other.hide();
  clearExtra(table, rule, 'start');
  table.perform(piece, rule.mergeAnims1);
  table.perform(other, rule.mergeAnims2);
  if (rule.bDefaultAction) for (const each of [piece, other]) table.shrink(each);
}

function bringResult(table: Table, piece: PuzzlePiece, other: PuzzlePiece, rule: Rule): void {
  const { bMover, bOther } = whoGoes(rule);
  if (bOther) table.remove(other);
  if (bMover) table.remove(piece);
  clearExtra(table, rule, 'result');
  const made = [
    ...(rule.targetItemId2 ? [table.putInPlaceOf(other, rule.targetItemId2)] : []),
    ...table.hopOut(other.texGridNode.position, rule.targetItemIds1, rule.targetItemPosArr1),
  ];
  for (const each of made) {
    if (rule.bDefaultAction) table.growIn(each);
    else each.look.bump();
  }
  if (made.length) mgrSound.play(SOUND.made);
}
