import { type Action, Component, call, easeIn, meanwhile, moveTo, on } from '@/engine';
import { Tools } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { boxOf, cutScene, lose, say, setBodily } from '@/level/kit';

/** Pixels by which a cell may graze the hero's box; his body is slimmer than that. */
const GRAZE = 12;
/** Who lies flat speaks from down there, for as long as anybody listens. */
const FLAT = { at: { x: 0, y: 46 }, stays: true };

/** A block of four cells, its children. It is solid once it has landed, and flattens whoever stood there. */
export class Piece extends Component {
  drop(seconds: number, easing = easeIn(1.5)): Action {
    return on(
      this.node,
      moveTo(seconds, 0, 0).ease(easing),
      call(() => this.land()),
    );
  }

  land(): void {
    const level = levelOf(this.node);
    const hero = boxOf(level.nodeRole);
    const cells = this.node.children;
    if (cells.some((cell) => Tools.calcNodeBoundingBoxToWorld(cell, -GRAZE).intersects(hero))) {
      const groan = say(level.nodeRole, '煎蛋了……', FLAT);
      cutScene(level, meanwhile(groan), lose(0, 'crush'));
    } else {
      for (const cell of cells) setBodily(cell, true);
    }
  }
}
