import type { Node } from '@/engine';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import { everyStep } from '@/stages/line/kit/points';

/** Pixels between two places at which ink is looked for. */
const STEP = 5;

/** Pixels of finished ink straight above a board, in however many strokes and layers. */
export function inkOver(board: Node, strokes: Node): number {
  const { x, y } = board.worldPosition;
  const isAbove = (at: { x: number; y: number }) =>
    Math.abs(at.x - x) < board.width / 2 && at.y > y;
  return strokes
    .getComponentsInChildren(PhysicLine)
    .filter(({ bEnd }) => bEnd)
    .flatMap(({ node, points }) =>
      everyStep(points, STEP).filter((point) => isAbove(node.convertToWorldSpaceAR(point))),
    )
    .reduce((ink) => ink + STEP, 0);
}
