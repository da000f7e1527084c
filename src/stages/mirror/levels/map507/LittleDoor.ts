import { all, Component, moveTo, type Node, scaleTo, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { type Draggable, type DropTarget, dragAndDrop, GROUND_Y } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** px/s at which a door that was let go comes level with the hero. */
const SETTLING = 300;
/** Seconds in which it steps out. */
const BIRTH = 0.5;

/** One of the doors inside the exit: it runs along beside the hero until the player stacks it on another. */
export class LittleDoor extends Component {
  figure: Node = null!;

  /** It is stacked. */
  _bLocked = false;
  /** Its distance from the hero. */
  private _spacing: Vec2 | null = null;
  private _drag: Draggable | null = null;

  /** It grows out of a larger door and stands so many pixels to its right. The player may drop it on `targets`. */
  stepOutOf(larger: Node, ahead: number, targets: DropTarget[]): void {
    const { node, figure } = this;
    const { x, y } = larger.worldPosition;
    node.worldPosition = { x: x + ahead, y };
    node.active = true;
    figure.x = -ahead;
    figure.scale = 0;
    figure.runAction(all(moveTo(BIRTH, 0, 0), scaleTo(BIRTH, 1)));
    this._drag = dragAndDrop(node, { targets, miss: 'stay', bounds: { bottom: GROUND_Y } });
  }

  /** Each frame. Unless it `runs` it stays behind, and only sinks to the ground. */
  follow(hero: Node, runs: boolean, dt: number): void {
    const { node, _spacing } = this;
    if (!node.active || this._bLocked) return;
    if (_spacing && !this._drag?.isCarried) {
      const step = SETTLING * dt;
      const above = _spacing.y - Tools.clampf(_spacing.y, -step, step);
      const y = runs ? hero.y + above : node.y - step;
      if (runs) node.x = hero.x + _spacing.x;
      node.y = Tools.clampf(y, GROUND_Y, mgrDirector.height / 2 - node.height);
    }
    this._spacing = { x: node.x - hero.x, y: node.y - hero.y };
  }

  /** On top of what the holder carries already. */
  stackOn(holder: Node): void {
    const height = holder.children.reduce((sum, door) => sum + door.height, 0);
    this._bLocked = true;
    this.node.moveInto(holder);
    this.node.runAction(moveTo(0.12, 0, height));
  }
}
