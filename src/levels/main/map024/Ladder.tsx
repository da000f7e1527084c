import {
  all,
  backOut,
  delay,
  fadeOut,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  quadIn,
  rotateTo,
  scaleTo,
  seq,
} from '@/engine';
import { AnswersTry, Picture, sound } from '@/level/kit';

/** It leans by so many degrees. */
const LEAN = 19;
/** Pixels along it at which the rungs are. */
const RUNGS = [30, 75, 120, 165, 210];

/** The place of what is so far along it, seen from its foot. */
function along(way: number) {
  const lean = (LEAN * Math.PI) / 180;
  return { x: way * Math.sin(lean), y: way * Math.cos(lean) };
}

/** The tempting way up. `x`, `y` is its foot. */
export const LeaningLadder = ({ x, y }: { x: number; y: number }) => (
  <node name="ladder" x={x} y={y} zIndex={-1}>
    <Picture name="rails" path="2d/map024/rails" width={64} height={262} anchorY={0} angle={-LEAN}>
      <AnswersTry />
    </Picture>
    {RUNGS.map((way) => (
      <Picture path="2d/map024/rung" {...along(way)} angle={-LEAN} />
    ))}
  </node>
);

/** Rung by rung, from the top. */
export const fallApart = (ladder: Node) => {
  const [rails, ...rungs] = ladder.children;
  const drop = (rung: Node, i: number) => {
    const seconds = 0.15 + 0.07 * i;
    const land = all(moveTo(seconds, rung.x, 5).ease(quadIn), rotateTo(seconds, 0));
    return [meanwhile(on(rung, land, delay(0.9), fadeOut(0.4))), delay(0.07)];
  };
  return seq(
    sound(203),
    ...rungs.map(drop).reverse().flat(),
    on(rails, rotateTo(0.5, 90).ease(quadIn)),
    sound(134),
    delay(0.8),
    on(rails, fadeOut(0.4)),
  );
};

export const pullItselfTogether = (ladder: Node) => {
  const [rails, ...rungs] = ladder.children;
  const snapIn = (rung: Node, i: number) => [
    sound(100),
    on(rung, put({ ...along(RUNGS[i]), angle: -LEAN, opacity: 255, scale: 0 })),
    on(rung, scaleTo(0.12, 1).ease(backOut)),
  ];
  return seq(
    on(rails, put({ angle: 90, opacity: 255 }), rotateTo(0.45, -LEAN).ease(backOut)),
    ...rungs.flatMap(snapIn),
  );
};
