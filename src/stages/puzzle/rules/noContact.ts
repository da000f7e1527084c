import { getHost } from '@/engine';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';
import type { PuzzlePiece } from '../table/PuzzlePiece';
import type { Table } from '../table/Table';
import { clearExtra, LEAD_IN, whoGoes } from './meetings';

type Rule = TableRows['puzzle_no_contact_db'];

/** Some won't be packed apart from each other. True when one of them leaves in a huff. */
export function checkNoContact(table: Table, piece: PuzzlePiece): boolean {
  const rules = mgrCfg.getDbAndSortByField('puzzle_no_contact_db', 'id');
  for (const other of table.tray.othersThan(piece)) {
    if (!other.isPlaced || piece.isBeside(other)) continue;
    const rule = rules.find((row) => row.itemId1 === piece.itemId && row.itemId2 === other.itemId);
    if (!rule) continue;
    getHost().log('log', '触发不接触逻辑');
    doNoContactAction(table, piece, other, rule);
    return true;
  }
  return false;
}

function doNoContactAction(table: Table, piece: PuzzlePiece, other: PuzzlePiece, rule: Rule): void {
  if (rule.bActionHide1) piece.hide();
  if (rule.bActionHide2) other.hide();
  clearExtra(table, rule, 'start');
  table.perform(piece, rule.mergeAnims1);
  table.perform(other, rule.mergeAnims2);

  table.after(LEAD_IN + rule.mergeActionTime, () => {
    const { bMover, bOther } = whoGoes(rule);
    if (bOther) table.remove(other);
    if (bMover) table.remove(piece);
    clearExtra(table, rule, 'result');
    const gone = [
      ...table.hopOut(piece.texGridNode.position, rule.targetItemIds2, rule.targetItemPosArr2),
      ...table.hopOut(other.texGridNode.position, rule.targetItemIds1, rule.targetItemPosArr1),
    ];
    for (const each of gone) table.speak(each, '我要挨着他！');
    table.checkEnd();
  });
}
