import type { Body } from 'planck';
import type { Mover } from './Mover';

/**
 * A hand that moves a body knows no measure, and neither does the pressure on what lies in its way. The direct neighbours
 * are only lent their speed. What is pushed by these would fly off, and planck, which begins each step with the impulses
 * of the last one, would let a pile shoot up as soon as the hand leaves it. So all that touches, however many links away,
 * gets no faster by it, and its contacts forget.
 */
export function relieve(hand: Mover, step: number): void {
  hand.ride.relieved = step;
  spread(hand.body, step);
}

function spread(from: Body, step: number): void {
  for (let edge = from.getContactList(); edge; edge = edge.next) {
    const { contact, other } = edge;
    if (!contact.isTouching() || !other) continue;
    for (const point of contact.getManifold().points) {
      point.normalImpulse = 0;
      point.tangentImpulse = 0;
    }
    const { ride } = other.getUserData() as Mover;
    if (!other.isDynamic() || ride.relieved === step) continue;
    ride.relieved = step;
    ride.calm();
    spread(other, step);
  }
}
