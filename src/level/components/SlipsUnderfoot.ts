import { type Collider, Component, type Contact, RigidBody } from '@/engine';
import { Tools } from '@/framework';
import { GameHero } from '../hero/GameHero';
import { isHero } from '../hero/isHero';
import { GameDragBody } from './GameDragBody';

/** Pixels that his feet may be below its top when he stands on it. */
const SUNK = 14;
/** px/s below which it lies still, and frames for which it has to. */
const STILL = { speed: 5, frames: 3 };
/** Pixels that he hops higher than its top, and that he lands from its ends. */
const HOP = { over: 16, inside: 16 };
/** px/s² that pull at a body of weight 1. */
const GRAVITY = 320;

/**
 * Beside a `GameDragBody`: what the player carries to the hero, or drops on him, neither shoves him nor lies on his
 * head, where it would spoil his jumps. It falls to his feet, and he hops onto it.
 */
export class SlipsUnderfoot extends Component {
  /** From the finger's grip until it lies somewhere. */
  private _bLoose = false;
  private _framesStill = 0;
  /** Where there is no room above he hops once, and walks out of it when he likes. */
  private _bHopped = false;
  /** Whom it lets pass, until he is out of it. */
  private _hero: GameHero | null = null;

  override onBeginContact(contact: Contact, _self: Collider, other: Collider): void {
    this._letPass(contact, other);
  }

  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    this._letPass(contact, other);
  }

  override onEndContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (other.node === this._hero?.node) this._hero = null;
  }

  private _letPass(contact: Contact, other: Collider): void {
    if (!isHero(other)) return;
    if (this._bLoose && other.node.worldPosition.y < this._top - SUNK) {
      this._hero = other.node.getComponent(GameHero);
    }
    if (!this._hero) return;
    contact.disabled = true;
    this._lieStill();
  }

  /** Whom it lets pass doesn't push it away either. */
  private _lieStill(): void {
    const body = this.node.getComponent(RigidBody)!;
    body.linearVelocity = { x: 0, y: body.linearVelocity.y };
  }

  override update(): void {
    if (this.node.getComponent(GameDragBody)?._bDraged) {
      this._bLoose = true;
      this._bHopped = false;
      this._framesStill = 0;
    } else if (this._bLoose && this._liesStill()) this._settle();
  }

  private _liesStill(): boolean {
    const { x, y } = this.node.getComponent(RigidBody)!.linearVelocity;
    const isStill = Math.abs(x) < STILL.speed && Math.abs(y) < STILL.speed;
    this._framesStill = isStill ? this._framesStill + 1 : 0;
    return this._framesStill >= STILL.frames;
  }

  private _settle(): void {
    const hero = this._hero;
    if (!hero) this._bLoose = false;
    else if (!this._bHopped && hero.bOnFeet && !hero.bMoving && !hero.bHelpless) this._takeUp(hero);
  }

  private _takeUp(hero: GameHero): void {
    this._bHopped = true;
    const { x, width } = this._box;
    const feet = hero.node.worldPosition;
    const gravity = GRAVITY * hero.weight;
    const speed = Math.sqrt(2 * gravity * (this._top - feet.y + HOP.over));
    const seconds = speed / gravity + Math.sqrt((2 * HOP.over) / gravity);
    const landing = Tools.clampf(feet.x, x + HOP.inside, x + width - HOP.inside);
    hero.takeOff({ x: (landing - feet.x) / seconds, y: speed });
  }

  private get _box() {
    return Tools.calcNodeBoundingBoxToWorld(this.node);
  }

  private get _top(): number {
    const { y, height } = this._box;
    return y + height;
  }
}
