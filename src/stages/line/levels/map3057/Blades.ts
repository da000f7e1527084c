import {
  all,
  Component,
  clone,
  delay,
  destroySelf,
  fadeOut,
  jumpBy,
  Mask,
  type Node,
  RigidBody,
  rotateBy,
  seq,
  type Vec2,
} from '@/engine';
import { Tools } from '@/framework';
import { remark } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { tune } from '@/stages/line/kit';
import { MyPhysicsCollider } from '@/stages/line/kit/MyPhysicsCollider';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

const MOWING = 262;
/** Pixels from the mower's middle and from the ground up, just outside its body: nothing is pushed that can be cut. */
const REACH = { x: 50, y: 48 };
/** Pixels of line that are cut at once, of the shortest piece that is not chopped up, and of line for each snippet. */
const BITE = 6;
const SHORTEST = 30;
const CHOPPED = 14;
/** Seconds between two sounds, and after the last bite until the meal is over. */
const ROAR = 0.3;
const SWALLOW = 0.7;

/** Cuts every line that comes between its wheels; what stood on that piece comes down to be cut as well. */
export class Blades extends Component {
  /** What is thrown out behind, for copying. */
  snippet: Node = null!;
  onMeal: () => void = () => {};
  /** Strokes and pieces of them. */
  private _lines: Node[] = [];
  private _cut = new Set<Node>();
  private _sinceBite = Infinity;
  private _sinceRoar = Infinity;
  private _eaten = 0;

  watch(line: Node): void {
    this._lines.push(line);
  }

  hasCut(line: Node): boolean {
    return this._cut.has(line);
  }

  override update(dt: number): void {
    this._sinceBite += dt;
    this._sinceRoar += dt;
    for (const line of [...this._lines]) this._mow(line);
    if (this._sinceBite < SWALLOW || this._eaten === 0) return;
    this._eaten = 0;
    this.onMeal();
  }

  private _mow(line: Node): void {
    const collider = line.getComponent(MyPhysicsCollider);
    if (!collider) return;
    const { x, y } = this.node.worldPosition;
    const isCut = (point: Vec2) => {
      const at = line.convertToWorldSpaceAR(point);
      return Math.abs(at.x - x) < REACH.x && at.y < y + REACH.y;
    };
    const points = finely(collider.points);
    const pieces = piecesOf(points, isCut);
    const left = pieces.reduce((sum, piece) => sum + piece.length, 0);
    if (left === points.length) return;
    this._cut.add(line);
    this._bite((points.length - left) * BITE);
    const [first, ...others] = pieces;
    for (const piece of others) this._drop(line, piece);
    if (first) shape(line, first);
    else this._finish(line);
  }

  /** Only the longest piece remains the stroke that the level knows. */
  private _drop(line: Node, points: Vec2[]): void {
    const piece = clone(line);
    piece.removeComponent(PhysicLine);
    line.parent!.addChild(piece);
    shape(piece, points);
    tune(piece, {});
    this._lines.push(piece);
  }

  private _finish(line: Node): void {
    this._lines.splice(this._lines.indexOf(line), 1);
    line.getComponentInChildren(Mask)!.graphics.clear();
    line.getComponent(RigidBody)!.enabled = false;
  }

  private _bite(length: number): void {
    if (this._eaten === 0) remark(this.node, '咔嚓咔嚓咔嚓！', 1);
    this._sinceBite = 0;
    const before = Math.floor(this._eaten / CHOPPED);
    this._eaten += length;
    for (let i = before; i < Math.floor(this._eaten / CHOPPED); i++) this._throwOut();
    if (this._sinceRoar < ROAR) return;
    this._sinceRoar = 0;
    mgrSound.play(MOWING);
  }

  private _throwOut(): void {
    const bit = clone(this.snippet);
    const { x, y } = this.node;
    bit.active = true;
    bit.setPosition(x + Tools.random(-10, 30), y + REACH.y);
    this.node.parent!.addChild(bit);
    const way = Tools.random(30, 150);
    const flight = jumpBy(0.7, way, -REACH.y + 4, Tools.random(50, 130));
    bit.runAction(
      seq(
        all(flight, rotateBy(0.7, Tools.random(-500, 500))),
        delay(1),
        fadeOut(0.3),
        destroySelf(),
      ),
    );
  }
}

/** The same line with a point every few pixels. */
function finely(points: readonly Vec2[]): Vec2[] {
  return points.flatMap((to, i) => {
    const from = points[i - 1];
    if (!from) return [to];
    const steps = Math.max(1, Math.round(Tools.pDistance(from, to) / BITE));
    return Array.from({ length: steps }, (_, step) => {
      const share = (step + 1) / steps;
      return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
    });
  });
}

/** What is left of it, the longest piece first. */
function piecesOf(points: readonly Vec2[], isCut: (point: Vec2) => boolean): Vec2[][] {
  const pieces: Vec2[][] = [[]];
  for (const point of points) {
    if (isCut(point)) pieces.push([]);
    else pieces.at(-1)!.push(point);
  }
  return pieces
    .filter(({ length }) => length === points.length || length * BITE > SHORTEST)
    .sort((one, other) => other.length - one.length);
}

/** Body and ink follow these points. */
function shape(line: Node, points: Vec2[]): void {
  const collider = line.getComponent(MyPhysicsCollider)!;
  collider.points = points;
  collider.apply();
  const { graphics } = line.getComponentInChildren(Mask)!;
  graphics.clear();
  graphics.moveTo(points[0].x, points[0].y);
  for (const { x, y } of points.slice(1)) graphics.lineTo(x, y);
  graphics.stroke();
}
