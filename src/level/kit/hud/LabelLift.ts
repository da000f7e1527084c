import type { Node, Vec2 } from '@/engine';
import { GameDragVertical } from '@/level/components/GameDragVertical';
import { GROUND_Y } from '../ground/Ground';

/** Pixels by which the hero's feet may miss the top, and stand out at the sides. */
const STANDING = { above: 6, beside: 24 };
/** Height of his feet up to which it takes him: he stays in sight. */
const HIGHEST_RIDE = 125;

/** The level's label as a lift. It takes the hero along however fast the finger is. */
export class LabelLift extends GameDragVertical {
  hero: Node = null!;

  override _follow(way: Vec2): void {
    const { node, hero } = this;
    const half = node.height / 2;
    const isRidden =
      Math.abs(hero.y - node.y - half) < STANDING.above &&
      Math.abs(hero.x - node.x) < node.width / 2 + STANDING.beside;
    const before = node.y;
    this.from = GROUND_Y + half;
    this.to = isRidden ? Math.max(before, HIGHEST_RIDE - half) : Infinity;
    super._follow(way);
    if (isRidden) hero.y += node.y - before;
  }
}
