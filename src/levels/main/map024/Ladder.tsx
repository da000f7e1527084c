import {
  all,
  Component,
  call,
  delay,
  fadeOut,
  meanwhile,
  moveTo,
  type Node,
  on,
  quadIn,
  rotateTo,
  Sprite,
  seq,
} from '@/engine';
import { AnswersTry, cutScene, sound } from '@/level/kit';

/** It leans by so many degrees. */
const LEAN = 19;
const LENGTH = 262;
/** Pixels along it at which the rungs are. */
const RUNGS = [30, 75, 120, 165, 210];
const CREAK_SOUND = 203;
const THUD_SOUND = 134;
/** Seconds: from rung to rung, and for a fall of 100 px. */
const FALL = { apart: 0.07, per100: 0.16 };

/** Falls to pieces when it is meant to bear somebody. */
export class Ladder extends Component {
  bBroken = false;

  /** False when it lies there already. */
  breakDown(): boolean {
    if (this.bBroken) return false;
    this.bBroken = true;
    const [rails, ...rungs] = this.node.children;
    cutScene(
      this.node,
      sound(CREAK_SOUND),
      ...rungs.toReversed().flatMap((rung) => [meanwhile(this._drop(rung)), delay(FALL.apart)]),
      on(rails, rotateTo(0.5, 90).ease(quadIn)),
      sound(THUD_SOUND),
      delay(0.8),
      on(rails, fadeOut(0.4)),
      call(() => (this.node.active = false)),
    );
    return true;
  }

  private _drop(rung: Node) {
    const seconds = (FALL.per100 * rung.y) / 100 + 0.1;
    const land = all(moveTo(seconds, rung.x, 5).ease(quadIn), rotateTo(seconds, 0));
    return on(rung, seq(land, delay(0.9), fadeOut(0.4)));
  }
}

/** The tempting way up. `x`, `y` is its foot. */
export const LeaningLadder = ({ x, y }: { x: number; y: number }) => {
  const lean = (LEAN * Math.PI) / 180;
  return (
    <node name="CC_nodeLadder" x={x} y={y} zIndex={-1}>
      <node name="rails" width={64} height={LENGTH} anchorY={0} angle={-LEAN}>
        <Sprite path="2d/map024/rails" />
        <AnswersTry />
      </node>
      {RUNGS.map((way) => (
        <node x={way * Math.sin(lean)} y={way * Math.cos(lean)} angle={-LEAN}>
          <Sprite path="2d/map024/rung" />
        </node>
      ))}
      <Ladder />
    </node>
  );
};
