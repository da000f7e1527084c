import { type Collider, Component, type Contact } from '@/engine';
import { GameHero } from '@/level/hero/GameHero';

/** Radius of a gliding hero's body. */
export const GLIDER_RADIUS = 28;
/** Share of a bend that his figure follows in a second. */
const EAGERNESS = 30;

/** Stands the hero's figure square on the slope that his round body touches. */
export class Leaning extends Component {
  /** Degrees that he leans towards; in the air they stay. */
  goal = 0;
  /** False from when the level says how he leans. */
  bFollowsSlope = true;
  /** Pixels by which what he rides raises him. */
  lift = 0;

  override onPreSolve({ normal }: Contact, _self: Collider, other: Collider): void {
    if (other.sensor || !this.bFollowsSlope) return;
    this.goal = (Math.atan2(normal.x, -normal.y) * 180) / Math.PI;
  }

  override lateUpdate(dt: number): void {
    const figure = this.node.getComponent(GameHero)!.spineRef;
    figure.angle += (this.goal - figure.angle) * Math.min(1, EAGERNESS * dt);
    const lean = (figure.angle * Math.PI) / 180;
    const feet = GLIDER_RADIUS - this.lift;
    figure.setPosition(feet * Math.sin(lean), GLIDER_RADIUS - feet * Math.cos(lean));
  }
}
