import {
  BoxCollider,
  type Node,
  PolygonCollider,
  type PrefabChild,
  RigidBody,
  ref,
  Sprite,
} from '@/engine';
import { AnswersTry, Retort } from '@/level/kit';
import { arc, GLIDER_RADIUS } from '@/sets/gliding';

/** Height of the floor; pixels of it from the crack to the bend, and the radius of that. */
export const FLOOR = -170;
export const FLAT = 190;
const RADIUS = 220;
export const LIP = { x: FLAT + RADIUS, y: FLOOR + RADIUS };
/** y of the screen under it. */
export const CELLAR = -768;
/** Pixels from the crack to its far end, and from the floor to its underside. */
const LENGTH = 850;
const THICKNESS = 236;

const SHAPE = [
  { x: 0, y: 0 },
  ...arc({ x: FLAT, y: 0 }, RADIUS, 0, 90),
  { x: LENGTH, y: RADIUS },
  { x: LENGTH, y: -THICKNESS },
  { x: 0, y: -THICKNESS },
];

/** Pixels that he may sink into a bend, as bodies do. */
const GIVE = 8;

/** A half that is shoved in faster than he rolls would bury him: its bend sweeps him along. */
export function keepInside(hero: Node, half: Node): void {
  const side = Math.sign(hero.x);
  const middle = { x: half.x + side * FLAT, y: LIP.y - GLIDER_RADIUS };
  const [out, down] = [(hero.x - middle.x) * side, Math.max(0, middle.y - hero.y)];
  const room = RADIUS - GLIDER_RADIUS;
  if (out <= 0 || Math.hypot(out, down) < room + GIVE || down > room + GIVE) return;
  hero.x = middle.x + side * Math.sqrt(Math.max(0, room ** 2 - down ** 2));
}

/** The halves were shut on him while he dropped between them. */
export const isInTheSlab = ({ x, y }: Node, half: Node): boolean =>
  y < FLOOR - GLIDER_RADIUS && y > FLOOR - THICKNESS && Math.abs(x) > Math.abs(half.x);

/** One half of it, on the `side` -1 or 1 of the crack. */
export const HalfPipe = ({
  name,
  side,
  children,
}: {
  name: string;
  side: -1 | 1;
  children?: PrefabChild;
}) => (
  <node
    name={name}
    y={FLOOR}
    width={LENGTH}
    height={2 * THICKNESS}
    anchorX={side < 0 ? 1 : 0}
    anchorY={0.8}
  >
    <RigidBody type="static" />
    <PolygonCollider points={SHAPE.map(({ x, y }) => ({ x: side * x, y }))} />
    {/* Unseen, above the lip: he never comes down on the deck, wherever the half is pushed meanwhile. */}
    <BoxCollider width={300} height={400} offsetX={side * (LIP.x + 150)} offsetY={RADIUS + 200} />
    <node x={-side * 8} y={RADIUS + 14} anchorX={0} anchorY={1} scaleX={side}>
      <Sprite path="2d/map074/half" />
    </node>
    <AnswersTry />
    <Retort line={'别晃！\n我站不稳~'} by={ref('CC_nodeRole')} />
    {children}
  </node>
);
