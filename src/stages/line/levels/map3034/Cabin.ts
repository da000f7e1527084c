import { type Node, RevoluteJoint, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { LetHeroPass } from '@/level/hero/LetHeroPass';
import { bodyOf } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import { everyStep } from '@/stages/line/kit/points';

/** Pixels by which a line must leave the straight way between its ends to have sides: less is a plank. */
const SIDES = 24;
/** Pixels to either side of him within which a line is under him. */
const LAP = 10;
/** Pixels between the wheels. */
const GAP = 128;
/** Half the width of the ink. */
const INK = 5;
/** Pixels from a hub at which a line runs through the wheel, and at which it lies on it. */
const WHEEL = 32;
const TREAD = 44;
/** Pixels above the hub from which a line rests on the wheel, and doesn't only lean on it. */
const TOP = 24;

const spread = (places: number[]) => Math.max(...places) - Math.min(...places);

/** Whether a drawn line has sides, and reaches over both wheels. */
export function isCar(line: readonly Vec2[], axle: number): boolean {
  const xs = line.map(({ x }) => x);
  if (Math.min(...xs) > -axle || Math.max(...xs) < axle) return false;
  const [first, last] = [line[0], line.at(-1)!];
  const way = Tools.pDistance(first, last);
  return line.some(({ x, y }) => {
    if (way < SIDES) return Tools.pDistance(first, { x, y }) > SIDES;
    const aside = (last.x - first.x) * (y - first.y) - (last.y - first.y) * (x - first.x);
    return Math.abs(aside) / way > SIDES;
  });
}

/** Whether a drawn line, wherever it has fallen, rests on each of the wheels. One that fits between them is just stuck. */
export function restsOn(stroke: Node, wheels: readonly Node[]): boolean {
  const line = everyStep(stroke.getComponent(PhysicLine)!.points, 4);
  if (Math.max(spread(line.map(({ x }) => x)), spread(line.map(({ y }) => y))) < GAP) return false;
  const places = line.map((at) => stroke.convertToWorldSpaceAR(at));
  return wheels.every(({ worldPosition: hub }) =>
    places.some((at) => at.y > hub.y + TOP && Tools.pDistance(at, hub) < TREAD),
  );
}

/** Whether a drawn line runs through each of the wheels. */
export function runsThrough(stroke: Node, wheels: readonly Node[]): boolean {
  const line = everyStep(stroke.getComponent(PhysicLine)!.points, 4);
  return wheels.every((wheel) => {
    const hub = stroke.convertToNodeSpaceAR(wheel.worldPosition);
    return line.some((at) => Tools.pDistance(at, hub) < WHEEL);
  });
}

/**
 * A drawn car. The hero keeps his seat on the first line that he drops onto, be it a bench or a roof. It drops onto the
 * wheels, or stays where it was drawn if a line runs through one.
 */
export class Cabin extends LetHeroPass {
  line: readonly Vec2[] = [];
  hero: Node = null!;
  wheels: readonly Node[] = [];
  private _seat: RevoluteJoint | null = null;
  private _bBolted = false;

  override start(): void {
    const hubs = this.wheels.map((wheel) => this._placeOf(wheel));
    const line = everyStep(this.line, 4);
    if (line.some((at) => hubs.some((hub) => Tools.pDistance(at, hub) < WHEEL))) this.bolt();
  }

  override update(): void {
    if (this._seat) return;
    const { x, y } = this._placeOf(this.hero);
    const seat = this._seatAt(x);
    if (y > seat) return;
    this._seat = this._pin(this.hero, { x, y: seat });
  }

  /** However it lies on them, they take it along from now on. */
  bolt(): void {
    if (this._bBolted) return;
    this._bBolted = true;
    for (const wheel of this.wheels) this._pin(wheel, this._placeOf(wheel));
  }

  /** He may get out. */
  open(): void {
    if (this._seat) this._seat.enabled = false;
  }

  private _seatAt(at: number): number {
    const under = everyStep(this.line, 4).filter(({ x }) => Math.abs(x - at) < LAP);
    return Math.max(...under.map(({ y }) => y)) + INK;
  }

  private _placeOf(thing: Node): Vec2 {
    return this.node.convertToNodeSpaceAR(thing.worldPosition);
  }

  private _pin(thing: Node, connectedAnchor: Vec2): RevoluteJoint {
    return thing.addComponent(RevoluteJoint, { connectedBody: bodyOf(this.node), connectedAnchor });
  }
}
