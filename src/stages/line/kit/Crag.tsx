import {
  type Color,
  color,
  Graphics,
  PolygonCollider,
  type PrefabChild,
  RigidBody,
  type Vec2,
} from '@/engine';
import { NodeGroup } from '@/framework';
import { type Point, toVec } from './points';

const stone = (lit: string, shade: string) => ({ lit: color(lit), shade: color(shade) });

const STONES = {
  grey: stone('#b4bccb', '#929cb0'),
  brown: stone('#c9935f', '#a9744a'),
  dark: stone('#75657f', '#5a4d68'),
};

/** Pixels by which the rim of the picture is rounded. */
const ROUNDING = 6;

/** Paints a rock that is lit from the left: its shaded side reaches from its top to its bottom. */
class Rockface extends Graphics {
  points: Vec2[] = [];
  stone: keyof typeof STONES = 'grey';

  override onLoad(): void {
    super.onLoad();
    const { lit, shade } = STONES[this.stone];
    this._paintAll(this.points, lit);
    this._paintAll(this._shadedSide(), shade);
  }

  private _shadedSide(): Vec2[] {
    const { points } = this;
    const top = points.reduce((a, b) => (b.y >= a.y ? b : a));
    const bottom = points.reduce((a, b) => (b.y < a.y ? b : a));
    const round = [...points, ...points].slice(points.indexOf(top));
    const side = round.slice(0, round.indexOf(bottom) + 1);
    const xs = points.map(({ x }) => x);
    const middle = (Math.min(...xs) + Math.max(...xs)) / 2;
    return [...side, { x: middle, y: (top.y + 2 * bottom.y) / 3 }];
  }

  private _paintAll(outline: Vec2[], paint: Color): void {
    this.fillColor = paint;
    this.strokeColor = paint;
    this.lineWidth = ROUNDING;
    this.lineJoin = 'round';
    this.moveTo(outline[0].x, outline[0].y);
    for (const { x, y } of outline.slice(1)) this.lineTo(x, y);
    this.close();
    this.fill();
    this.stroke();
  }
}

interface CragProps {
  name?: string;
  /** Its corners in the level, clockwise. */
  points: readonly Point[];
  stone?: keyof typeof STONES;
  children?: PrefabChild;
}

/** Bare rock of any shape: something for a stroke to rest on, or to get round. */
export const Crag = ({ name = 'crag', points, stone = 'grey', children }: CragProps) => (
  <node name={name} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <PolygonCollider points={points.map(toVec)} friction={0.6} />
    <Rockface points={points.map(toVec)} stone={stone} />
    {children}
  </node>
);
