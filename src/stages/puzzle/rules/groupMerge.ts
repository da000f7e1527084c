import { getHost, type Vec2 } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';
import type { PuzzlePiece } from '../table/PuzzlePiece';
import { SOUND } from '../table/sounds';
import type { Table } from '../table/Table';
import { clearExtra, LEAD_IN, type Meeting, meetingOf, metBy, whoGoes } from './meetings';

type Rule = TableRows['puzzle_group_merge_db'];

/** Bees fight with whoever comes near them. Each side has its own rule. True when a fight begins. */
export function checkGroupMerge(table: Table, piece: PuzzlePiece, meeting: Meeting): boolean {
  const rules = mgrCfg
    .getDbAndSortByField('puzzle_group_merge_db', 'id')
    .filter((rule) => meetingOf(rule) === meeting);
  const ruleOf = (actor: PuzzlePiece, met: PuzzlePiece) =>
    rules.find(({ itemId1, groupId }) => itemId1 === actor.itemId && groupId === met.groupId);

  const other = metBy(table, piece, meeting).find((each) => ruleOf(piece, each));
  if (!other) return false;
  getHost().log('log', meeting === 'drop' ? '合成成功！' : '触发附近合成');
  const [rule, reverse] = [ruleOf(piece, other)!, ruleOf(other, piece)];
  const scene = other.texGridNode.position;
  raiseSmoke(table, piece, other, Math.max(rule.smokeScale, reverse?.smokeScale ?? 0));
  doGroupMergeAction(table, piece, rule, scene);
  if (reverse) doGroupMergeAction(table, other, reverse, scene);
  return true;
}

function raiseSmoke({ nodeSmoke }: Table, a: PuzzlePiece, b: PuzzlePiece, scale: number): void {
  const [from, to] = [a.texGridNode.worldPosition, b.texGridNode.worldPosition];
  nodeSmoke.worldPosition = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 };
  nodeSmoke.scale = scale;
  nodeSmoke.active = true;
  mgrSound.play(SOUND.fight);
}

/** What the fight does to one side; what comes of it hops out of `scene`. */
function doGroupMergeAction(table: Table, actor: PuzzlePiece, rule: Rule, scene: Vec2): void {
  table.board.clearMapGridItem(actor);
  if (rule.bActionHide1) actor.hide();
  clearExtra(table, rule, 'start');
  table.perform(actor, rule.mergeAnims1);
  if (rule.bDefaultAction) table.shrink(actor);

  table.after(LEAD_IN + rule.mergeActionTime, () => {
    const { bMover, bOther } = whoGoes(rule);
    table.nodeSmoke.active = false;
    if (bMover && bOther) table.remove(actor);
    clearExtra(table, rule, 'result');
    const made = table.hopOut(scene, rule.targetItemIds1, rule.targetItemPosArr1);
    if (rule.bDefaultAction) for (const each of made) table.growIn(each);
    if (actor.isValid) table.findHome(actor);
    table.checkEnd();
  });
}
