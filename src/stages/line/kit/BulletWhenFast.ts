import { Component, RigidBody } from '@/engine';

/** px/s and degrees/s from which a body moves by half the width of a stroke in one step. */
const FAST = { speed: 300, spin: 60 };

export function isFast({ linearVelocity: { x, y }, angularVelocity }: RigidBody): boolean {
  return Math.hypot(x, y) > FAST.speed || Math.abs(angularVelocity) > FAST.spin;
}

/**
 * Its body is a bullet only while it could pass through a stroke. A bullet that rests on something light presses it
 * into the ground, and the solver then sorts the three out anew some hundred times in every step.
 */
export class BulletWhenFast extends Component {
  override update(): void {
    const body = this.node.getComponent(RigidBody)!;
    body.bullet = isFast(body);
  }
}
