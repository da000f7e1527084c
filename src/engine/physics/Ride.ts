import type { Body } from 'planck';
import type { Vec2 } from '../scene/geometry';
import type { RigidBody } from './RigidBody';
import { GRAVITY, STEP } from './units';

/** m/s below which a body counts as still. */
export const STILL = 0.01;
/** m/s below which planck lets nothing bounce. */
const BOUNCE = 1;
/** Radians a second from which a body rolls rather than slides. */
const ROLLING = 0.5;

/**
 * Speed that a body is lent for one step, by its own feet, by moving ground or by a shove. The solver meets it as any
 * other speed; after the step it is taken back, so nobody slides on when his feet or his ground stop. All in m/s.
 */
export class Ride {
  lentX = 0;
  lentY = 0;
  /** The body's own speed when the solver began, while something is lent. */
  ownX = 0;
  ownY = 0;
  /** Speed of the feet. */
  strideX = 0;
  strideY = 0;
  /** The feet got less than half as far as they stepped. */
  stopped = false;

  /** The last step in which a hand pressed on this body, itself or through others. */
  relieved = -1;
  /** Its own speed before the step. */
  private _notedX = 0;
  private _notedY = 0;

  private _lent = false;
  /** How fast the ground rises under the feet, and in which step that was seen. */
  private _rise = 0;
  private _riseStep = -9;
  private _carriedX = 0;
  private _carriedY = 0;
  private _carriedStep = -9;
  /** Speed of the walker who shoves this body. */
  private _shove = 0;
  private _shoveStep = -9;

  constructor(
    private readonly _rigid: RigidBody,
    private readonly _body: Body,
  ) {}

  /** Before each step. */
  begin(step: number): void {
    if (this._shove !== 0 && step - this._shoveStep > 1) this._stopSliding();
    if (this.strideX === 0 && this.strideY === 0) return;
    const climbs = step - this._riseStep <= 1 && this.strideY === 0;
    this._lend(this.strideX, this.strideY + (climbs ? this._rise : 0));
  }

  /** After each step. */
  end(): void {
    if (!this._lent) return;
    const now = this._body.getLinearVelocity();
    const fall = GRAVITY * this._rigid.gravityScale * STEP;
    this.stopped = this.strideX !== 0 && now.x / this.strideX < 0.5;
    now.x = withoutLent(this.ownX, this.lentX, now.x);
    now.y = withoutLent(this.ownY + fall, this.lentY, now.y);
    // Where the ground begins to rise it kicks the feet up; a walker doesn't take off for that.
    const kick = now.y - Math.max(this.ownY, 0);
    if (kick > 0 && kick < Math.abs(this.strideX) && this.ownY > -BOUNCE) now.y -= kick;
    this._lent = false;
    this.lentX = 0;
    this.lentY = 0;
  }

  note(): void {
    const now = this._body.getLinearVelocity();
    this._notedX = Math.abs(now.x - this.lentX);
    this._notedY = Math.abs(now.y - this.lentY);
  }

  /** Takes back what the step has made it faster, but for its fall. */
  calm(): void {
    const now = this._body.getLinearVelocity();
    const fall = GRAVITY * this._rigid.gravityScale * STEP;
    now.x = Math.max(-this._notedX, Math.min(now.x, this._notedX));
    now.y = Math.max(fall - this._notedY, Math.min(now.y, this._notedY));
  }

  /** The walker stands on ground with this normal (upwards). */
  standOn(normalX: number, normalY: number, step: number): void {
    const rise = (-this.strideX * normalX) / normalY;
    this._rise = this._riseStep === step ? Math.max(this._rise, rise) : rise;
    this._riseStep = step;
  }

  /** Moving ground takes the body along; twice the same ground counts once. */
  carry(x: number, y: number, step: number): void {
    if (this._carriedStep !== step) {
      this._carriedX = 0;
      this._carriedY = 0;
      this._carriedStep = step;
    }
    const moreX = Math.abs(x) > Math.abs(this._carriedX) ? x - this._carriedX : 0;
    const moreY = Math.abs(y) > Math.abs(this._carriedY) ? y - this._carriedY : 0;
    if (moreX === 0 && moreY === 0) return;
    this._carriedX += moreX;
    this._carriedY += moreY;
    this._lend(moreX, moreY);
  }

  /** A walker pushes from the side. */
  shove(speed: number, step: number): void {
    this._shove = speed;
    this._shoveStep = step;
  }

  /**
   * The speed at which this body takes along who stands on it; false when there is none.
   * Things that tip over are left to friction, but who always stays upright stands firm on a sailing boat.
   */
  carries(rider: Ride, out: Vec2, step: number): boolean {
    if (this._body.isStatic() || !rider._body.isDynamic()) return false;
    const speed = this._body.getLinearVelocity();
    if (this._body.isDynamic()) {
      const carried = step - this._carriedStep <= 1;
      out.x = carried ? this._carriedX : 0;
      out.y = carried ? this._carriedY : 0;
      const firm = rider._rigid.fixedRotation && Math.abs(speed.x) > Math.abs(out.x) + STILL;
      if (firm) out.x = speed.x;
    } else {
      const spin = this._body.getAngularVelocity();
      const center = this._body.getPosition();
      const at = rider._body.getWorldCenter();
      out.x = speed.x - spin * (at.y - center.y);
      out.y = speed.y + spin * (at.x - center.x);
    }
    return out.x !== 0 || out.y !== 0;
  }

  private _lend(x: number, y: number): void {
    const now = this._body.getLinearVelocity();
    if (!this._lent) {
      this.ownX = now.x;
      this.ownY = now.y;
      this._lent = true;
      this._body.setAwake(true);
    }
    this.lentX += x;
    this.lentY += y;
    now.x += x;
    now.y += y;
  }

  /** A crate stops with whoever pushed it; a ball rolls on. */
  private _stopSliding(): void {
    const now = this._body.getLinearVelocity();
    const rolls = Math.abs(this._body.getAngularVelocity()) > ROLLING;
    if (!rolls) now.x += taken(now.x, -this._shove);
    this._shove = 0;
  }
}

/**
 * A body's own speed after a step that it went through with some speed lent. What the solver took away,
 * it took from the own speed first, then from the lent one; what it gave on top is the body's to keep.
 */
function withoutLent(own: number, lent: number, now: number): number {
  const change = now - own - lent;
  const fromOwn = taken(own, change);
  const fromLent = taken(lent, change - fromOwn);
  return own + change - fromLent;
}

/** The part of a change that works against a speed, at most until it stands still. */
function taken(speed: number, change: number): number {
  if (speed * change >= 0) return 0;
  return Math.abs(change) < Math.abs(speed) ? change : -speed;
}
