import type { Node, Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { GameDragVertical } from '@/level/components/GameDragVertical';
import { GROUND_Y } from '@/level/measures';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Pixels by which the hero's feet may miss the top, and stand out at the sides. */
const STANDING = { above: 6, beside: 24 };
/** Height of his feet up to which it takes him: he stays in sight. */
const HIGHEST_RIDE = 125;
/** Pixels from the screen's edge to the middle of who stands there. */
const AT_THE_EDGE = 45;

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
    // No further, or no finger gets hold of it again.
    const top = mgrDirector.height / 2 - half;
    this.from = GROUND_Y + half;
    this.to = isRidden ? Math.max(before, HIGHEST_RIDE - half) : top;
    super._follow(way);
    if (isRidden) this._carry(node.y - before);
  }

  /** Who is carried feels no wall. */
  private _carry(up: number): void {
    const reach = mgrDirector.width / 2 - AT_THE_EDGE;
    this.hero.setPosition(Tools.clampf(this.hero.x, -reach, reach), this.hero.y + up);
  }
}
