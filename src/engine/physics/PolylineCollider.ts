import { Polygon, type Shape } from 'planck';
import type { Vec2 } from '../scene/geometry';
import { Collider } from './Collider';
import { PIXELS_PER_METER } from './units';

/** Points that lie closer than this to the straight way between their neighbours change nothing, in metres. */
const FLAT = 0.5 / PIXELS_PER_METER;
/** A line that goes back along its own way by more than this keeps its turn: ink over ink has its weight. In metres. */
const TURN = 10 / PIXELS_PER_METER;
/** Of a scribble with more bends the body keeps the sharpest ones: each shape is tried against all its neighbours. */
const MOST_BENDS = 80;
/** Directions of the corners of a round end, seen along the line. */
const ROUND_END = [90, 150, 210, 270].map((degrees) => (degrees * Math.PI) / 180);

/** A solid band along a line of points in the node's space, with round ends and joints. One point makes a dot. */
export class PolylineCollider extends Collider {
  points: Vec2[] = [];
  lineWidth = 10;

  override _shapes(scaleX: number, scaleY: number): Shape[] {
    const line = this.points.map((point) => ({
      x: ((point.x + this.offsetX) * scaleX) / PIXELS_PER_METER,
      y: ((point.y + this.offsetY) * scaleY) / PIXELS_PER_METER,
    }));
    const scale = Math.sqrt(Math.abs(scaleX * scaleY));
    const radius = ((this.lineWidth / 2) * scale) / PIXELS_PER_METER;
    if (line.length === 0 || radius < 0.001) return [];
    const bends = bendsOf(line);
    if (bends.length === 1) return [band(bends[0], bends[0], radius)];
    return bends.slice(1).map((point, i) => band(bends[i], point, radius));
  }
}

/** One straight piece with both its ends rounded, so that neighbours join without a notch. */
function band(from: Vec2, to: Vec2, radius: number): Shape {
  const along = Math.atan2(to.y - from.y, to.x - from.x);
  const around = (center: Vec2, turn: number) =>
    ROUND_END.map((angle) => ({
      x: center.x + radius * Math.cos(along + angle + turn),
      y: center.y + radius * Math.sin(along + angle + turn),
    }));
  return new Polygon([...around(from, 0), ...around(to, Math.PI)]);
}

function bendsOf(line: Vec2[]): Vec2[] {
  const bends = withoutFlatPoints(line);
  /** By how much the line would change without it; its ends stay. */
  const sharpness = (i: number) =>
    i > 0 && i < bends.length - 1
      ? distanceToSegment(bends[i], bends[i - 1], bends[i + 1])
      : Infinity;
  const sharp = bends.map((_, i) => sharpness(i));
  while (bends.length > MOST_BENDS) {
    const bluntest = sharp.indexOf(Math.min(...sharp));
    bends.splice(bluntest, 1);
    sharp.splice(bluntest, 1);
    for (const i of [bluntest - 1, bluntest]) sharp[i] = sharpness(i);
  }
  return bends;
}

/** Leaves out what a straight line shows as well: a long stroke then costs few shapes. */
function withoutFlatPoints(line: Vec2[]): Vec2[] {
  if (line.length < 2) return line;
  const last = line.length - 1;
  let farthest = 0;
  let distance = FLAT;
  for (let i = 1; i < last; i++) {
    const off = distanceToSegment(line[i], line[0], line[last]);
    if (off > distance) [farthest, distance] = [i, off];
  }
  if (farthest === 0) farthest = turnOf(line);
  if (farthest === 0) return isSamePlace(line[0], line[last]) ? [line[0]] : [line[0], line[last]];
  const head = withoutFlatPoints(line.slice(0, farthest + 1));
  return [...head.slice(0, -1), ...withoutFlatPoints(line.slice(farthest))];
}

/** Where a line begins to go back the farthest on its way from end to end; 0 if it never does by so much. */
function turnOf(line: Vec2[]): number {
  const [from, to] = [line[0], line[line.length - 1]];
  const length = Math.hypot(to.x - from.x, to.y - from.y);
  let turn = 0;
  let back = TURN;
  let [peak, top] = [0, 0];
  for (const [i, { x, y }] of line.entries()) {
    const gone = ((x - from.x) * (to.x - from.x) + (y - from.y) * (to.y - from.y)) / (length || 1);
    if (gone > top) [peak, top] = [i, gone];
    else if (top - gone > back) [turn, back] = [peak, top - gone];
  }
  return turn;
}

function isSamePlace(a: Vec2, b: Vec2): boolean {
  return Math.hypot(a.x - b.x, a.y - b.y) < FLAT;
}

function distanceToSegment(point: Vec2, from: Vec2, to: Vec2): number {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const length = dx * dx + dy * dy;
  const share = length ? ((point.x - from.x) * dx + (point.y - from.y) * dy) / length : 0;
  const t = Math.min(1, Math.max(0, share));
  return Math.hypot(point.x - from.x - dx * t, point.y - from.y - dy * t);
}
