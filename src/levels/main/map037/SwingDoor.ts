import { Component, type Node, Sprite } from '@/engine';
import { TRIED } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const LATCH_SOUND = 190;
/** How far it is open: 1 is outside, -1 in the wall. And how much of that it swings in a second. */
const SHUT = -1;
const SPEED = { open: 14, close: 3 };
/** Pixels from the hinge within which a runner pushes it open. */
const NEAR = 50;
/** Seconds for which its spring throws it open when it is let go. */
const REBOUND = 0.25;

/** The leaf of a door that flies open for whoever runs through and falls shut behind him, unless it is held. */
export class SwingDoor extends Component {
  runner: Node | null = null;
  private _isHeld = false;
  private _open = SHUT;
  private _rebound = 0;
  private _side = 1;

  override onLoad(): void {
    this._side = Math.sign(this.node.scaleX);
    this.node.parent!.on(TRIED, this.flap, this);
  }

  hold(isHeld: boolean): void {
    if (isHeld === this._isHeld) return;
    this._isHeld = isHeld;
    this._rebound = 0;
    if (isHeld) mgrSound.play(LATCH_SOUND);
    else this.flap();
  }

  /** It flies open, and falls shut again. */
  flap(): void {
    this._rebound = REBOUND;
    mgrSound.play(LATCH_SOUND);
  }

  override update(dt: number): void {
    const { node } = this;
    const isPushed =
      this._rebound > 0 || Math.abs(this.runner!.worldPosition.x - node.worldPosition.x) < NEAR;
    this._rebound -= dt;
    const swing = this._isHeld ? -SPEED.open : isPushed ? SPEED.open : -SPEED.close;
    this._open = Math.min(1, Math.max(SHUT, this._open + swing * dt));
    node.scaleX = this._side * this._open;
    const shut = this._isHeld ? 'houseDoorHeld' : 'houseDoorShut';
    const look = this._open > 0 ? 'houseDoor' : shut;
    node.getComponent(Sprite)!.path = `2d/game/hut/${look}`;
  }
}
