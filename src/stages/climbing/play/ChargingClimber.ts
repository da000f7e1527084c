import type { Node } from '@/engine';
import { Belt, Patrol, WALL } from '../kit';
import { BRINK, Climber, type Cue, edgeOf, SPARE, sideOf } from './Climber';
import { apexOf, GRAVITY, heightAt, timesAt } from './flight';
import { type Box, DELAYS, HALF_WIDTH } from './Lookout';

/** px/s sideways, and upwards after a charge of so many seconds. */
const LEAP = 250;
const speedOf = (charge: number) => 220 + 440 * charge;
const CHARGES = Array.from({ length: 29 }, (_, i) => (i + 2) / 30);
/** Pixels to spare: with which he dares a jump where something moves, and beyond which more is no better. */
const DARING = 42;
const PLENTY = 50;
/** x of his feet when he touches a wall. */
const AT_WALL = WALL - HALF_WIDTH;

interface Leap {
  when?: Cue;
  /** Away from the ledge, and back off the wall. */
  offWall?: boolean;
  /** Of his usual weight. */
  weight?: number;
}

/** A jump to be made. */
interface Task {
  ground: Node;
  ledge: Node;
  direction: number;
  gravity: number;
  offWall: boolean;
}

/** Plays a hero who charges his jumps and can't steer them. */
export class ChargingClimber extends Climber<Leap> {
  protected async _jumpOnto(ledge: Node, how: Leap = {}): Promise<void> {
    const { when, offWall = false, weight = 1 } = how;
    const eyes = this._eyes;
    const ground = await this._ground();
    const direction = this._directionOf(ledge) * (offWall ? -1 : 1);
    const task = { ground, ledge, direction, offWall, gravity: GRAVITY * weight };
    const moves = !!(ledge.getComponent(Patrol) ?? ground.getComponent(Patrol));
    const slack = this._slack * direction;
    const spot = moves ? null : this._bestSpot(task);
    await this._goTo(
      () => slack + (spot ?? edgeOf(eyes.boxOf(ground), direction) - BRINK * direction),
    );

    const hazards = eyes.hazards();
    const { charge } = await this._await(`jump onto ${ledge.name}`, () => {
      if (when && !when()) return false;
      const { x, y } = this.player.hero;
      const plan = this._bestCharge(task, x - slack);
      if (plan.spare < (moves ? DARING : SPARE)) return false;
      const speed = speedOf(plan.charge);
      const path = (time: number) => ({
        x: x + direction * LEAP * time,
        y: y + heightAt(speed, time, task.gravity),
      });
      const { down } = timesAt(speed, eyes.boxOf(ledge).top - y, task.gravity);
      return eyes.isClear(hazards, path, down, plan.charge) && plan;
    });
    await this.player.chargeJump(charge, sideOf(direction));
  }

  /** Jumps from the left edge into something that catches him, and waits until it has lifted him above a ledge. */
  readonly rideUpTo = async (name: string): Promise<void> => {
    const { find, hero, chargeJump, until } = this.player;
    const ground = await this._ground();
    await this._goTo(() => this._eyes.boxOf(ground).left + BRINK - this._slack);
    await chargeJump(1, 'left');
    await until(() => hero.y > this._eyes.boxOf(find(name)).top + 2 * SPARE, `he is above ${name}`);
    await this.steerTo(name);
  };

  /** Of equally good ones, the nearest to the ledge. */
  private _bestSpot(task: Task): number {
    const { left, right } = this._eyes.boxOf(task.ground);
    const outermost = AT_WALL - SPARE;
    const [from, to] = [Math.max(left + BRINK, -outermost), Math.min(right - BRINK, outermost)];
    const spots = Array.from({ length: Math.floor((to - from) / 5) + 1 }, (_, i) =>
      task.direction > 0 ? to - 5 * i : from + 5 * i,
    );
    return bestOf(spots.map((x) => ({ x, ...this._bestCharge(task, x) }))).x;
  }

  /** Of equally good ones, the weakest. */
  private _bestCharge(task: Task, x: number) {
    const spareOf = (charge: number) =>
      Math.min(...DELAYS.map((delay) => this._spare(task, x, charge, charge + delay)));
    return bestOf(CHARGES.map((charge) => ({ charge, spare: spareOf(charge) })));
  }

  /** Pixels by which he might stand elsewhere than at `x`, and still land when he lets go in so many seconds. */
  private _spare(task: Task, x: number, charge: number, inSeconds: number): number {
    const { ground, ledge, direction, gravity } = task;
    const eyes = this._eyes;
    const from = eyes.boxOf(ground, inSeconds);
    const belt = ground.getComponent(Belt)?.speed ?? 0;
    const start = x + from.left - eyes.boxOf(ground).left + belt * inSeconds;
    const speed = speedOf(charge);
    /** The ledge as it is so many seconds into the jump. */
    const seen = (time: number) => {
      const real = eyes.boxOf(ledge, inSeconds + time);
      const to = task.offWall ? mirrored(real, direction * AT_WALL) : real;
      const rise = to.top - from.top;
      const near = (edgeOf(to, -direction) - start) * direction - HALF_WIDTH;
      return { rise, near, ...timesAt(speed, rise, gravity) };
    };
    const guess = seen(speed / gravity);
    if (apexOf(speed, gravity) < guess.rise + SPARE + 8) return -Infinity;
    const [rising, landing] = [seen(guess.up), seen(guess.down)];
    const beyondEdge = LEAP * landing.down - landing.near;
    const room = ledge.width + 2 * HALF_WIDTH;
    const footing = belt ? Math.min(start - from.left, from.right - start) + HALF_WIDTH : PLENTY;
    return Math.min(PLENTY, footing, rising.near - LEAP * rising.up, beyondEdge, room - beyondEdge);
  }
}

const mirrored = (box: Box, x: number): Box => ({
  ...box,
  left: 2 * x - box.right,
  right: 2 * x - box.left,
});

/** The first of those with most to spare. */
const bestOf = <Plan extends { spare: number }>(plans: Plan[]): Plan =>
  plans.reduce((best, plan) => (plan.spare > best.spare ? plan : best));
