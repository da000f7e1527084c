import { type Collider, Component, type Contact } from '@/engine';
import { GameHero } from '@/level/hero/GameHero';

/** Part of a ledge that does something while the hero stands on it. */
export abstract class Underfoot extends Component {
  protected _rider: GameHero | null = null;

  /** He has come to stand on it. */
  protected _onStep(_hero: GameHero): void {}

  /** Not at the touch's beginning: that may be at the side, along which he then slides up. */
  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (this._rider || contact.normal.y < 0.5) return;
    this._rider = other.node.getComponent(GameHero);
    if (this._rider) this._onStep(this._rider);
  }

  override onEndContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (other.node === this._rider?.node) this._rider = null;
  }
}
