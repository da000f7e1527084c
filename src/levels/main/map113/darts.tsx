import {
  type Action,
  all,
  instantiate,
  jumpTo,
  later,
  type Node,
  on,
  rotateTo,
  type Vec2,
} from '@/engine';
import { Tools } from '@/framework';
import { Picture, sound } from '@/level/kit';

export const BOARD = { x: 310, y: -5 };
export const BULLS_EYE = 10;
/** Degrees from the middle of the dial at which each zone ends, and what it scores. */
export const ZONES = [
  { to: 7, score: 9 },
  { to: 15, score: 8 },
  { to: 23, score: 7 },
  { to: 31, score: 6 },
  { to: 39, score: 5 },
];
/** Pixels: the width of a ring, and how far above or below the middle a miss lands. */
const RING = 12.5;
const MISS = 106;
const SOUND = { throw: 121, hit: 260 };

/** A needle on the edge of a zone counts for the better one. */
export const scoreAt = (angle: number): number =>
  ZONES.find(({ to }) => Math.abs(angle) <= to)?.score ?? 0;

/** Its origin is its tip. */
export const dart = <Picture name="nodeBullet" path="2d/map113/dart" anchorX={1} />;

/** A place on the ring of that score. A miss lies in the floor when the `needle` was too far left, else above the board. */
function landing(score: number, needle = 0): Vec2 {
  if (score === 0) {
    return { x: BOARD.x + Tools.random(-70, -20), y: BOARD.y + (needle > 0 ? -MISS - 8 : MISS) };
  }
  const reach = score === BULLS_EYE ? 5 : (BULLS_EYE - score + 0.5) * RING;
  const turn = (Tools.random(0, 359) * Math.PI) / 180;
  return { x: BOARD.x + reach * Math.cos(turn), y: BOARD.y + reach * Math.sin(turn) };
}

/** Only what lies in the floor lies askew. */
const tiltAt = (score: number, needle: number) =>
  score === 0 && needle > 0 ? Tools.random(30, 60) : 0;

/** A dart flies from somebody's hand and sticks where it scores so much. Without a `needle` it sticks at a slant. */
export const playBulletAction = (layer: Node, who: Node, score: number, needle?: number): Action =>
  later(() => {
    const flying = layer.addChild(instantiate(dart));
    const to = landing(score, needle);
    const tilt = needle === undefined ? Tools.random(0, 30) : tiltAt(score, needle);
    flying.setPosition(who.x + 80, who.y + 70);
    flying.angle = 30;
    flying.zIndex = Math.round(to.x);
    return [
      sound(SOUND.throw),
      on(flying, all(jumpTo(0.5, to.x, to.y, 100), rotateTo(0.5, -tilt))),
      sound(score > 0 ? SOUND.hit : null),
    ];
  });
