import { type Body, type Fixture, type Contact as PlanckContact, WorldManifold } from 'planck';
import { getHost } from '../host';
import { Component } from '../scene/Component';
import type { Vec2 } from '../scene/geometry';
import type { Collider } from './Collider';
import type { Contact } from './Contact';
import { ContactView, describe } from './ContactView';
import { isBrush } from './corners';
import type { Mover } from './Mover';
import type { Ride } from './Ride';
import { PIXELS_PER_METER } from './units';

type Hook = 'onBeginContact' | 'onPreSolve' | 'onEndContact';

/** Two colliders that have been told that they touch. */
export interface Touch {
  a: Collider;
  b: Collider;
  /** Pairs of their shapes that touch now. */
  pairs: number;
}

/** Metres. Who sits deeper than this in a moved thing, with the ground behind him, is let through and not crushed. */
const SQUEEZED = 3 / PIXELS_PER_METER;
/** Loose things in a row behind which that ground may be. */
const LINKS = 4;

/**
 * Hears what planck says about contacts and tells it to the game's components: one begin and one end for each pair
 * of colliders, whatever their number of shapes. Ends are told after the step, so that who changes from one sensor
 * into another enters the new one before leaving the old one.
 */
export class Contacts {
  /** Number of the running step. */
  step = 0;
  private _ending: Touch[] = [];
  private _ended: Touch[] = [];
  /** Contacts that are a mere brush of two corners so far, and told to nobody. */
  private _brushing = new Set<PlanckContact>();

  // --- from planck

  readonly begin = (contact: PlanckContact): void => {
    if (isStale(contact)) contact.setEnabled(false);
    else if (isBrush(contact)) this._brushing.add(contact);
    else this._begin(contact);
  };

  readonly preSolve = (contact: PlanckContact): void => {
    if (isStale(contact) || isBrush(contact)) contact.setEnabled(false);
    if (!contact.isEnabled()) return;
    if (this._brushing.size > 0 && this._brushing.delete(contact)) this._begin(contact);
    if (!contact.isEnabled()) return;
    this._tellPreSolve(contact);
    if (contact.isEnabled()) this._settleMotion(contact);
  };

  readonly end = (contact: PlanckContact): void => {
    if (this._brushing.delete(contact)) return;
    const touch = findTouch(colliderOf(contact.getFixtureA()), colliderOf(contact.getFixtureB()));
    if (touch && --touch.pairs === 0) this._ending.push(touch);
  };

  // --- to the components

  private _begin(contact: PlanckContact): void {
    const a = colliderOf(contact.getFixtureA());
    const b = colliderOf(contact.getFixtureB());
    const known = findTouch(a, b);
    if (known) {
      known.pairs++;
      return;
    }
    const touch = { a, b, pairs: 1 };
    a._touches.push(touch);
    b._touches.push(touch);
    const [seenByA, seenByB] = [new ContactView(), new ContactView()];
    describe(contact, seenByA, seenByB);
    tell('onBeginContact', seenByA, a, b);
    tell('onBeginContact', seenByB, b, a);
    if (seenByA.disabled || seenByB.disabled || isStale(contact)) contact.setEnabled(false);
  }

  private _tellPreSolve(contact: PlanckContact): void {
    const heardByA = moverOf(contact.getFixtureA()).hearsPreSolve;
    const heardByB = moverOf(contact.getFixtureB()).hearsPreSolve;
    if (!heardByA && !heardByB) return;
    const a = colliderOf(contact.getFixtureA());
    const b = colliderOf(contact.getFixtureB());
    describe(contact, viewA, viewB);
    viewA.disabled = false;
    viewB.disabled = false;
    if (heardByA) tell('onPreSolve', viewA, a, b);
    if (heardByB) tell('onPreSolve', viewB, b, a);
    if (viewA.disabled || viewB.disabled || isStale(contact)) contact.setEnabled(false);
  }

  /** After a step: touches that ended and did not begin anew with another shape. */
  tellEnded(): void {
    if (this._ending.length === 0) return;
    for (const touch of this._ending) if (touch.pairs === 0) this._close(touch);
    this._ending.length = 0;
    this.tellClosed();
  }

  /** The collider leaves the world or turns into another kind: its touches are over, whatever comes next. */
  closeAll(collider: Collider): void {
    for (const touch of [...collider._touches]) this._close(touch);
  }

  tellClosed(): void {
    while (this._ended.length > 0) {
      const { a, b } = this._ended.shift()!;
      tell('onEndContact', new ContactView(), a, b);
      tell('onEndContact', new ContactView(), b, a);
    }
  }

  reset(): void {
    this._ending.length = 0;
    this._ended.length = 0;
    this._brushing.clear();
  }

  private _close(touch: Touch): void {
    const index = touch.a._touches.indexOf(touch);
    if (index < 0) return;
    touch.a._touches.splice(index, 1);
    touch.b._touches.splice(touch.b._touches.indexOf(touch), 1);
    this._ended.push(touch);
  }

  // --- who carries, shoves and walks on whom

  private _settleMotion(contact: PlanckContact): void {
    const a = moverOf(contact.getFixtureA());
    const b = moverOf(contact.getFixtureB());
    // Nothing to solve between things that go where they are put.
    if (!a.body.isDynamic() && !b.body.isDynamic()) {
      contact.setEnabled(false);
      return;
    }
    if (contact.getTangentSpeed() !== 0) contact.setTangentSpeed(0);
    if (contact.getFriction() === 0) contact.resetFriction();
    const walking = a.ride.strideX !== 0 || b.ride.strideX !== 0;
    const carriedByA = a.ride.carries(b.ride, speedA, this.step);
    const carriedByB = b.ride.carries(a.ride, speedB, this.step);
    const moved = a.body.isKinematic() || b.body.isKinematic();
    if (!walking && !moved && !carriedByA && !carriedByB) return;
    contact.getWorldManifold(manifold);
    const { x, y } = manifold.normal;
    if (moved && manifold.separations[0] < -SQUEEZED && isPinned(a, b, x, y)) {
      contact.setEnabled(false);
      return;
    }
    if (carriedByA) this._take(a, b, speedA, x, y);
    if (carriedByB) this._take(b, a, speedB, -x, -y);
    if (walking) this._walkOn(contact, a.ride, b.ride, x, y);
  }

  /** The normal points from the carrier to the carried one. */
  private _take(carrier: Mover, carried: Mover, speed: Vec2, x: number, y: number): void {
    if (y > 0.5) {
      carried.ride.carry(speed.x, speed.y, this.step);
      return;
    }
    const shove = speed.x * x + speed.y * y;
    if (!carrier.body.isDynamic() && shove > 0) carried.ride.carry(x * shove, y * shove, this.step);
  }

  /** Feet grip the ground while they step, and slide along walls. */
  private _walkOn(contact: PlanckContact, a: Ride, b: Ride, x: number, y: number): void {
    if (Math.abs(y) <= 0.5) {
      contact.setFriction(0);
      if (a.strideX * x > 0) b.shove(a.strideX, this.step);
      if (b.strideX * x < 0) a.shove(b.strideX, this.step);
      return;
    }
    if (a.strideX !== 0 && y < 0) a.standOn(-x, -y, this.step);
    if (b.strideX !== 0 && y > 0) b.standOn(x, y, this.step);
    contact.setTangentSpeed((b.strideX - a.strideX) / y);
  }
}

const manifold = new WorldManifold();
const behind = new WorldManifold();
const viewA = new ContactView();
const viewB = new ContactView();
const speedA: Vec2 = { x: 0, y: 0 };
const speedB: Vec2 = { x: 0, y: 0 };

function colliderOf(fixture: Fixture): Collider {
  return fixture.getUserData() as Collider;
}

function moverOf(fixture: Fixture): Mover {
  return fixture.getBody().getUserData() as Mover;
}

/** True for shapes that a hook has taken out of the world during this step. */
function isStale(contact: PlanckContact): boolean {
  const a = contact.getFixtureA();
  const b = contact.getFixtureB();
  return colliderOf(a)._owner !== a.getBody() || colliderOf(b)._owner !== b.getBody();
}

function findTouch(a: Collider, b: Collider): Touch | undefined {
  const fewer = a._touches.length <= b._touches.length ? a : b;
  const other = fewer === a ? b : a;
  for (const touch of fewer._touches) if (touch.a === other || touch.b === other) return touch;
  return undefined;
}

/** Whether the dynamic one of two bodies has something firm behind it, seen along the normal from a to b. */
function isPinned(a: Mover, b: Mover, x: number, y: number): boolean {
  return b.body.isDynamic()
    ? isBacked(b.body, a.body, x, y, LINKS)
    : isBacked(a.body, b.body, -x, -y, LINKS);
}

/** Something firm may also stand behind the next ones of a row or a pile. */
function isBacked(pressed: Body, presser: Body, x: number, y: number, links: number): boolean {
  for (let edge = pressed.getContactList(); edge; edge = edge.next) {
    const { contact, other } = edge;
    if (other === presser || !other || !contact.isTouching()) continue;
    if (contact.getManifold().pointCount === 0) continue;
    contact.getWorldManifold(behind);
    const out = contact.getFixtureA().getBody() === pressed ? 1 : -1;
    if ((behind.normal.x * x + behind.normal.y * y) * out <= 0.5) continue;
    if (!other.isDynamic() || (links > 0 && isBacked(other, pressed, x, y, links - 1))) return true;
  }
  return false;
}

/** A hook that fails is logged; the world must not be left in the middle of its step. */
function tell(hook: Hook, contact: Contact, own: Collider, other: Collider): void {
  if (own.body?.enabledContactListener === false) return;
  for (const component of [...own.node.components]) {
    if (component[hook] === Component.prototype[hook] || !component.isValid) continue;
    if (!component.enabled && hook !== 'onEndContact') continue;
    try {
      component[hook](contact, own, other);
    } catch (error) {
      getHost().log('error', `${component.constructor.name}.${hook} failed`, error);
    }
  }
}
