import {
  all,
  backOut,
  Component,
  call,
  delay,
  fadeOut,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  quadIn,
  rotateTo,
  Sprite,
  scaleTo,
  seq,
} from '@/engine';
import { AnswersTry, type CutScene, cutScene, sound } from '@/level/kit';

/** It leans by so many degrees. */
const LEAN = 19;
const LENGTH = 262;
/** Pixels along it at which the rungs are. */
const RUNGS = [30, 75, 120, 165, 210];
const CREAK_SOUND = 203;
const THUD_SOUND = 134;
const CLICK_SOUND = 100;
/** Seconds: from rung to rung, and for a fall of 100 px. */
const FALL = { apart: 0.07, per100: 0.16 };
/** Seconds for which it is proud to be in one piece again, and for which it lies there. */
const PROUD = 0.9;
const ASHAMED = 0.7;

/** The place of what is so far along it, seen from its foot. */
function along(way: number) {
  const lean = (LEAN * Math.PI) / 180;
  return { x: way * Math.sin(lean), y: way * Math.cos(lean) };
}

/** Falls to pieces when it is meant to bear somebody. */
export class Ladder extends Component {
  bBroken = false;
  private _rails: Node = null!;
  private _rungs: Node[] = [];
  private _scene: CutScene | null = null;

  override onLoad(): void {
    [this._rails, ...this._rungs] = this.node.children;
  }

  /** False when it lies there already. */
  breakDown(): boolean {
    if (this.bBroken) return false;
    this.bBroken = true;
    const leave = call(() => (this.node.active = false));
    this._scene = cutScene(this.node, ...this._collapse(), leave);
    return true;
  }

  /** It pulls itself together, now that nobody needs it any more; for good at the last of so many attempts. */
  showOff(attempts = 3): void {
    this._scene?.stop();
    this.node.active = true;
    const again = later(() => [
      delay(PROUD),
      ...this._collapse(),
      delay(ASHAMED),
      call(() => this.showOff(attempts - 1)),
    ]);
    this._scene = cutScene(this.node, ...this._rise(), ...(attempts > 1 ? [again] : []));
  }

  private _rise() {
    const { _rails: rails, _rungs: rungs } = this;
    for (const part of [rails, ...rungs]) part.stopAllActions();
    for (const rung of rungs) rung.opacity = 0;
    return [
      on(rails, put({ angle: 90, opacity: 255 }), rotateTo(0.45, -LEAN).ease(backOut)),
      ...rungs.flatMap((rung, i) => [
        sound(CLICK_SOUND),
        on(rung, put({ ...along(RUNGS[i]), angle: -LEAN, opacity: 255, scale: 0 })),
        on(rung, scaleTo(0.12, 1).ease(backOut)),
      ]),
    ];
  }

  private _collapse() {
    const { _rails: rails, _rungs: rungs } = this;
    return [
      sound(CREAK_SOUND),
      ...rungs.toReversed().flatMap((rung) => [meanwhile(this._drop(rung)), delay(FALL.apart)]),
      on(rails, rotateTo(0.5, 90).ease(quadIn)),
      sound(THUD_SOUND),
      delay(0.8),
      on(rails, fadeOut(0.4)),
    ];
  }

  private _drop(rung: Node) {
    const seconds = (FALL.per100 * rung.y) / 100 + 0.1;
    const land = all(moveTo(seconds, rung.x, 5).ease(quadIn), rotateTo(seconds, 0));
    return on(rung, seq(land, delay(0.9), fadeOut(0.4)));
  }
}

/** The tempting way up. `x`, `y` is its foot. */
export const LeaningLadder = ({ x, y }: { x: number; y: number }) => (
  <node name="CC_nodeLadder" x={x} y={y} zIndex={-1}>
    <node name="rails" width={64} height={LENGTH} anchorY={0} angle={-LEAN}>
      <Sprite path="2d/map024/rails" />
      <AnswersTry />
    </node>
    {RUNGS.map((way) => (
      <node {...along(way)} angle={-LEAN}>
        <Sprite path="2d/map024/rung" />
      </node>
    ))}
    <Ladder />
  </node>
);
