import {
  type Action,
  all,
  Component,
  call,
  delay,
  later,
  type Node,
  on,
  physics,
  rotateTo,
  tweenTo,
  until,
} from '@/engine';
import { NodeGroup, Tools } from '@/framework';
import { cutScene } from '@/level/kit';

/** All in pixels of the machine: its walls, the end of the rail, and the chute. */
const X = { wall: 205, railEnd: -500, chute: -190 };
const DEPTH = 250;
/** px/s at each new press, px/s² while it is held, and px/s on the way to the chute. */
const SPEED = { start: 100, gain: 600, carrying: 200 };
/** Pixels below the claw within which it feels a ball. */
const FEELER = 25;
/** Degrees by which the fingers close. */
const GRIP = 5;

/** What a drop has got between the fingers. */
export interface Catch {
  /** While the fingers close; when they open over the chute; when the claw is back. */
  grab: Action;
  letGo: Action;
  after?: () => void;
}

/** The claw on its rail. The longer it runs, the faster it gets. */
export class Claw extends Component {
  /** -1 left, 1 right, 0 at rest. */
  clawState: -1 | 0 | 1 = 0;
  moveSpeed = SPEED.start;
  /** A drop is under way. */
  bAction = false;
  bWallGone = false;

  /** It has run into a wall, at `moveSpeed`. */
  onKnock: (side: -1 | 1) => void = () => {};
  /** Asked where it stops, with the ball that it has felt. */
  catchOf: (ball: Node | undefined) => Catch | null = () => null;

  steer(side: -1 | 1): void {
    this.clawState = side;
    this.moveSpeed = SPEED.start;
  }

  override update(dt: number): void {
    const { node, clawState: side } = this;
    if (!side) return;
    const x = node.x + side * this.moveSpeed * dt;
    const hasWall = side > 0 || !this.bWallGone;
    if (hasWall && side * node.x < X.wall && side * x >= X.wall) this.onKnock(side);
    node.x = Tools.clampf(x, this.bWallGone ? X.railEnd : -X.wall, X.wall);
    this.moveSpeed += SPEED.gain * dt;
  }

  drop(): void {
    const { node } = this;
    this.clawState = 0;
    this.bAction = true;
    node.runAction(tweenTo(1, { y: -DEPTH }));
    cutScene(
      node,
      until(() => !!this._ballBelow() || node.y <= -DEPTH),
      later(() => {
        node.stopAllActions();
        return this._haul(this.catchOf(this._ballBelow()));
      }),
    );
  }

  override lateUpdate(): void {
    this.node.find('cable')!.height = 10 - this.node.y;
  }

  private _ballBelow(): Node | undefined {
    const from = this.node.worldPosition;
    const hits = physics.rayCast(from, { x: from.x, y: from.y - FEELER });
    return hits.find(({ node }) => node.group === NodeGroup.ball)?.node;
  }

  private _haul(caught: Catch | null): Action[] {
    const { node } = this;
    return [
      all(this._close(GRIP), delay(0.8), caught?.grab ?? delay(0)),
      on(node, tweenTo(1, { y: 0 }), delay(0.5)),
      on(node, tweenTo(Math.abs(node.x - X.chute) / SPEED.carrying, { x: X.chute })),
      all(this._close(0), delay(0.8), caught?.letGo ?? delay(0)),
      on(node, tweenTo(0.95, { x: 0 })),
      call(() => {
        this.bAction = false;
        caught?.after?.();
      }),
    ];
  }

  private _close(degrees: number): Action {
    const fingers = ['nodeClawLeft', 'nodeClawRight'].map((name) => this.node.find(name)!);
    return all(...fingers.map((finger) => on(finger, rotateTo(0.3, -degrees))));
  }
}
