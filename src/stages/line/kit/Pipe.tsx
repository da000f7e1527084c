import {
  BoxCollider,
  color,
  Graphics,
  PolylineCollider,
  RigidBody,
  Sprite,
  type Vec2,
} from '@/engine';
import { PipeRide, WAY_STEP } from './PipeRide';
import { everyStep, type Point, toVec } from './points';

/** Pixels: across the pipe, of its bends, and from its ends to where it is solid and to where the egg is free. */
const WIDTH = 74;
const BEND = 56;
const SOLID_FROM = 48;
const CLEAR = 44;
const COLLAR = { width: 96, height: 28 };

const paint = (wall: string, inside: string) => ({ wall: color(wall), inside: color(inside) });

const PAINTS = {
  red: paint('#f0524f', '#ffc9c2'),
  orange: paint('#f59a2f', '#ffe3b8'),
  purple: paint('#9670e0', '#e0d2fb'),
};

/** Paints a tube into which one can look. */
class Tube extends Graphics {
  points: Vec2[] = [];
  paint: keyof typeof PAINTS = 'red';

  override onLoad(): void {
    super.onLoad();
    const { wall, inside } = PAINTS[this.paint];
    this.lineJoin = 'round';
    this.lineCap = 'butt';
    for (const [width, shade] of [
      [WIDTH, wall],
      [WIDTH - 16, inside],
    ] as const) {
      this.lineWidth = width;
      this.strokeColor = shade;
      this.moveTo(this.points[0].x, this.points[0].y);
      for (const { x, y } of this.points.slice(1)) this.lineTo(x, y);
      this.stroke();
    }
  }
}

/** So many pixels from one point on the way to another. */
function towards(from: Vec2, to: Vec2, pixels: number): Vec2 {
  const share = pixels / Math.hypot(to.x - from.x, to.y - from.y);
  return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
}

function bend(before: Vec2, corner: Vec2, after: Vec2): Vec2[] {
  const [a, b] = [towards(corner, before, BEND), towards(corner, after, BEND)];
  return Array.from({ length: 9 }, (_, i) => {
    const t = i / 8;
    const along = (axis: 'x' | 'y') =>
      (1 - t) ** 2 * a[axis] + 2 * t * (1 - t) * corner[axis] + t ** 2 * b[axis];
    return { x: along('x'), y: along('y') };
  });
}

interface PipeProps {
  /** Its mouth, which opens upwards, its corners and its outlet. */
  through: readonly Point[];
  paint: keyof typeof PAINTS;
  /** px/s at which the egg comes out. */
  spits?: number;
}

/** A pipe that takes an egg along. It goes before the egg, which is seen inside; pipes may cross. */
export const Pipe = ({ through, paint, spits = 300 }: PipeProps) => {
  const corners = through.map(toVec);
  const [mouth, second] = corners;
  const [lastButOne, outlet] = corners.slice(-2);
  const bends = corners
    .slice(1, -1)
    .flatMap((corner, i) => bend(corners[i], corner, corners[i + 2]));
  const between = (fromMouth: number, fromOutlet: number) => [
    towards(mouth, second, fromMouth),
    ...bends,
    towards(outlet, lastButOne, fromOutlet),
  ];
  const heading = (Math.atan2(outlet.y - lastButOne.y, outlet.x - lastButOne.x) * 180) / Math.PI;
  const collar = { ...COLLAR, anchorY: 1, zIndex: 1, color: PAINTS[paint].wall };
  return (
    <>
      <node name="pipe">
        <RigidBody type="static" />
        <PolylineCollider points={between(SOLID_FROM, SOLID_FROM)} lineWidth={WIDTH} />
        <Tube points={between(4, 4)} paint={paint} />
      </node>
      <node name="mouth" {...mouth} {...collar}>
        <RigidBody type="static" />
        <BoxCollider friction={0.6} />
        <Sprite path="2d/game/line/collar" />
        <PipeRide way={everyStep(between(0, -CLEAR), WAY_STEP)} spits={spits} />
      </node>
      <node name="outlet" {...outlet} {...collar} angle={heading - 90}>
        <RigidBody type="static" />
        <BoxCollider friction={0.6} />
        <Sprite path="2d/game/line/collar" />
      </node>
    </>
  );
};
