import {
  type Action,
  call,
  easeIn,
  jumpBy,
  later,
  moveTo,
  type Node,
  on,
  scaleTo,
  type Vec2,
} from '@/engine';
import { type Draggable, type DropTarget, dragAndDrop, GROUND_Y, vanish } from '@/level/kit';

/** Where it may be taken: never under the floor, nor off the screen. */
const BOUNDS = { left: -470, right: 470, bottom: GROUND_Y, top: 220 };

/** What he reads. Pulled out of his hands in time, it stays in the room. */
export class Book {
  _bBookMoved = false;
  private readonly _hand: Draggable;

  constructor(
    private readonly _node: Node,
    targets: DropTarget[],
  ) {
    this._hand = dragAndDrop(_node, {
      threshold: 50,
      bounds: BOUNDS,
      targets,
      miss: 'stay',
      onStart: () => this._take(),
      onMiss: () => this.drop(),
    });
  }

  open(at: Vec2): Action {
    return call(() => {
      this._node.position = at;
      this._node.scale = 1;
      this._node.active = this._hand.enabled = true;
    });
  }

  /** Back onto its shelf, if he still has it. */
  putAway(): Action {
    return later(() => {
      if (this._bBookMoved) return null;
      this._hand.enabled = false;
      return [on(this._node, jumpBy(0.3, -156, 72, 50), scaleTo(0.3, 0)), vanish(this._node)];
    });
  }

  drop(): void {
    this._node.runAction(moveTo(0.5, this._node.x, GROUND_Y).ease(easeIn(1.5)));
  }

  private _take(): void {
    this._bBookMoved = true;
    this._hand.rules.threshold = 0;
    this._node.stopAllActions();
  }
}
