import { getHost } from '@/engine';
import { quarterTurns } from '../table/cells';
import type { PuzzlePiece } from '../table/PuzzlePiece';

/** Prints what is packed as the three solution columns of `puzzle_stage_db`: this is how a stage gets its tip. */
export function exportFillMapItemData(pieces: readonly PuzzlePiece[]): void {
  const packed = pieces.filter((piece) => piece.isPlaced);
  const lowest = (piece: PuzzlePiece, axis: 0 | 1) =>
    Math.min(...piece.texGridArr.map(({ xy }) => xy[axis]));
  const columns = {
    已填充物品: packed.map((piece) => piece.itemId),
    物品位置: packed.map((piece) => [lowest(piece, 0), lowest(piece, 1)]),
    物品旋转: packed.map((piece) => -90 * quarterTurns(piece._curAngle)),
  };
  for (const [name, list] of Object.entries(columns)) {
    getHost().log('warn', name, JSON.stringify(list));
  }
}
