import { Timer } from '@/framework';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';
import type { PuzzlePiece } from '../table/PuzzlePiece';
import type { Table } from '../table/Table';
import { clearExtra, LEAD_IN } from './meetings';

type Rule = TableRows['puzzle_rotate_trigger_db'];

/** Who is turned round fast enough gets dizzy. Counts one turn; true when it was one too many. */
export function checkRotateTrigger(table: Table, piece: PuzzlePiece): boolean {
  const rule = mgrCfg.get_from_puzzle_rotate_trigger_db(piece.itemId);
  if (!rule) return false;
  if (piece.rotateCount === 0) {
    Timer.callLater(rule.limitTime, () => (piece.rotateCount = 0), piece.texGridNode);
  }
  if (++piece.rotateCount === 1) table.speak(piece, '咦，有点晕……');
  if (piece.rotateCount < rule.rotateCount) return false;
  piece.rotateCount = 0;
  doRotateTriggerAction(table, piece, rule);
  return true;
}

function doRotateTriggerAction(table: Table, piece: PuzzlePiece, rule: Rule): void {
  if (rule.bActionHideSelf) piece.hide();
  clearExtra(table, rule, 'start');
  table.perform(piece, rule.triggerAnims);

  table.after(LEAD_IN + rule.triggerActionTime, () => {
    const place = piece.texGridNode.position;
    if (rule.bClearSelf) table.remove(piece);
    clearExtra(table, rule, 'result');
    const onTheSpot = rule.targetItemIds2.map(() => [place.x, place.y]);
    table.hopOut(place, rule.targetItemIds2, onTheSpot);
    table.hopOut(place, rule.targetItemIds1, rule.targetItemPosArr1);
    if (piece.isValid) table.sendHome(piece);
  });
}
