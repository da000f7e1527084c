import type { Rect, Vec2 } from '@/engine';
import { Tools } from '@/framework';
import type { PuzzlePiece } from './PuzzlePiece';
import { sharedArea } from './sharedArea';

/** Pixels between the places that are tried, and of air around a piece. */
const STEP = 8;
const AIR = 2;
/** Pixels of way that are worth going to uncover one square pixel. */
const WAY_PER_AREA = 5;

/** The nearest place at which the piece lies wholly in the area. */
export function keptInside(area: Rect, piece: PuzzlePiece, { x, y }: Vec2): Vec2 {
  const { width, height } = piece.box;
  return {
    x: Tools.clampf(x, area.xMin + width / 2, area.xMax - width / 2),
    y: Tools.clampf(y, area.yMin + height / 2, area.yMax - height / 2),
  };
}

/** The free place nearest to `wish`; in a crowd, the one where the piece hides least. */
export function findRoom(area: Rect, taken: readonly Rect[], piece: PuzzlePiece, wish: Vec2): Vec2 {
  const squares = piece.squaresAt({ x: 0, y: 0 });
  const costAt = (place: Vec2) => WAY_PER_AREA * sharedArea(squares, taken, place, AIR);
  const first = keptInside(area, piece, wish);
  let [best, least] = [first, costAt(first)];
  for (let x = area.xMin; x <= area.xMax; x += STEP) {
    for (let y = area.yMin; y <= area.yMax; y += STEP) {
      const place = keptInside(area, piece, { x, y });
      const way = Tools.pDistance(place, first);
      const cost = way < least ? way + costAt(place) : way;
      if (cost < least) [best, least] = [place, cost];
    }
  }
  return best;
}
