import { Component, call, delay, moveBy, on } from '@/engine';
import { wobble } from '@/level/motion';
import { cutScene, sound, vanish } from '../cutscene';
import { Picture } from '../things';

const SHATTER_SOUND = 242;
/** Its pictures, by their order. */
const LOOK = { whole: 0, broken: 1, loose: 2 };

/** The life of a `Bulb`. */
export class Fragile extends Component {
  /** Taps that it can still take. */
  _nTouchCount = 3;

  get isBroken(): boolean {
    return this._nTouchCount === 0;
  }

  /** The first taps loosen it. At the last it drops and `shatters`, and a moment later it is `gone`. */
  tap(shatters: () => void, gone = () => {}): void {
    const { node } = this;
    if (this.isBroken) return;
    if (--this._nTouchCount > 0) {
      this._show(LOOK.loose);
      wobble(node);
      return;
    }
    cutScene(
      node.parent!,
      on(node, moveBy(0.3, 0, -30)),
      delay(0.1),
      sound(SHATTER_SOUND),
      call(() => this._show(LOOK.broken)),
      call(shatters),
      delay(0.5),
      vanish(node),
      call(gone),
    );
  }

  private _show(look: number): void {
    for (const [i, picture] of this.node.children.entries()) picture.active = i === look;
  }
}

/** A light bulb that hangs from `y` and stands three taps: `nodeBulb = bind(Fragile)`. */
export const Bulb = ({ y }: { y: number }) => (
  <node name="CC_nodeBulb" y={y} width={96} height={96} anchorY={1}>
    <Fragile />
    <Picture path="2d/game/room/bulb" anchorY={1} />
    <Picture path="2d/game/room/bulbBroken" anchorY={1} active={false} />
    <Picture path="2d/game/room/bulbLoose" anchorY={1} angle={12} active={false} />
  </node>
);
