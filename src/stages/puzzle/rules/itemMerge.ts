import { getHost, moveTo } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';
import { ITEM } from '../items';
import type { PuzzlePiece } from '../table/PuzzlePiece';
import { SOUND } from '../table/sounds';
import type { Table } from '../table/Table';
import { checkBudget } from './checkBudget';
import { showHandiwork } from './handiwork';
import { APPROACH, clearExtra, LEAD_IN, type Meeting, meetingOf, metBy, whoGoes } from './meetings';

type Rule = TableRows['puzzle_merge_db'];

/** What some say when a rule has made them. */
const FIRST_WORDS: Partial<Record<number, string>> = {
  [ITEM.giftBox]: '一张钱只够买盒子',
  [ITEM.happyFlower]: '就是这个！',
  [ITEM.wakefulFlower]: '越躺越精神了！',
};

const ruleFor = (piece: PuzzlePiece, other: PuzzlePiece, meeting: Meeting) =>
  mgrCfg
    .getDbAndSortByField('puzzle_merge_db', 'id')
    .find(
      (rule) =>
        rule.itemId1 === piece.itemId &&
        rule.itemId2 === other.itemId &&
        meetingOf(rule) === meeting,
    );

/** Whether something would come of dropping the one on the other in the tray. */
export const canMerge = (piece: PuzzlePiece, other: PuzzlePiece): boolean =>
  !!ruleFor(piece, other, 'drop');

/** One thing is used on another: the knife cuts the pumpkin, the stove melts the ice. True when something happens. */
export function checkMerge(table: Table, piece: PuzzlePiece, meeting: Meeting): boolean {
  for (const other of metBy(table, piece, meeting)) {
    const rule = ruleFor(piece, other, meeting);
    if (!rule) continue;
    getHost().log('log', meeting === 'drop' ? '合成成功！' : '触发附近合成');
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
  if (rule.bActionHide1) {
    piece.hide();
    table.tray.putOnTop(other);
    showHandiwork(piece, other, rule.mergeActionTime);
  }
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
  const bBroke = checkBudget(table);
  for (const each of made) {
    if (rule.bDefaultAction) table.growIn(each);
    else each.look.bump();
    const line = FIRST_WORDS[each.itemId];
    if (line && !bBroke) table.speak(each, line);
  }
  if (made.length) mgrSound.play(SOUND.made);
}
