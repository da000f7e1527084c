import {
  type Action,
  all,
  backOut,
  Component,
  call,
  delay,
  fadeIn,
  fadeOut,
  moveTo,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  type Vec2,
} from '@/engine';
import { appear, cutScene, dragAndDrop, sound, vanish } from '@/level/kit';

const SOUND = 268;
/** It opens a little in the hand. */
const HELD = 1.4;
/** The y of its middle when its rim is on the bed. */
const LOWEST = -200;

/** The net in the boat. Its node is the net gathered up; `spread` and `full` are its other states. */
export class CastingNet extends Component {
  spread: Node = null!;
  full: Node = null!;
  /** It has been let go. The level answers with `playNetAction` or `layOver`. */
  onThrown = () => {};

  /** From the finger's touch until it is back in the boat. */
  _bUseNet = false;
  private _boat: Node = null!;
  private _orgPos: Vec2 = { x: 0, y: 0 };

  override onLoad(): void {
    const { node } = this;
    this._boat = node.parent!;
    this._orgPos = node.position;
    dragAndDrop(node, {
      when: () => !this._bUseNet,
      bounds: { bottom: LOWEST },
      miss: 'stay',
      onStart: () => {
        this._bUseNet = true;
        node.moveInto(this.spread.parent!);
        node.scale = HELD;
      },
      onMiss: () => this.onThrown(),
    });
  }

  playNetAction(): void {
    const { node, spread, _boat: boat } = this;
    cutScene(
      boat,
      all(this._spreadAt(node.position), delay(0.8)),
      call(() => (node.parent = boat)),
      on(node, put({ ...this._orgPos, scale: 1, opacity: 0 })),
      appear(node),
      all(on(node, fadeIn(0.3)), on(spread, fadeOut(0.3))),
      call(() => (this._bUseNet = false)),
    );
  }

  /** There it stays. */
  layOver(place: Vec2): void {
    cutScene(this._boat, this._spreadAt(place));
  }

  /** It closes around what is in it, and comes up into the boat. */
  haulIn(): Action {
    const { spread, full, _orgPos: home } = this;
    return seq(
      vanish(spread),
      appear(full),
      call(() => {
        full.worldPosition = spread.worldPosition;
        full.moveInto(this._boat);
      }),
      on(full, moveTo(0.5, home.x, home.y - 20)),
    );
  }

  private _spreadAt(place: Vec2): Action {
    return seq(
      sound(SOUND),
      vanish(this.node),
      on(this.spread, put({ ...place, scale: 0, opacity: 255 }), scaleTo(0.3, 1).ease(backOut)),
    );
  }
}
