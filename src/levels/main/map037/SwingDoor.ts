import { Component, type Node, Sprite } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';

const LATCH_SOUND = 190;
/** Share of its width that is seen while it is shut, and the shares a second by which it swings. */
const SHUT = 0.62;
const SPEED = { open: 14, close: 1.6 };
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

  hold(isHeld: boolean): void {
    if (isHeld === this._isHeld) return;
    this._isHeld = isHeld;
    this._rebound = isHeld ? 0 : REBOUND;
    this.node.getComponent(Sprite)!.path = isHeld
      ? '2d/game/hut/houseDoorHeld'
      : '2d/game/hut/houseDoor';
    mgrSound.play(LATCH_SOUND);
  }

  override update(dt: number): void {
    const { node } = this;
    const isPushed =
      this._rebound > 0 || Math.abs(this.runner!.worldPosition.x - node.worldPosition.x) < NEAR;
    this._rebound -= dt;
    const swing = this._isHeld ? -SPEED.open : isPushed ? SPEED.open : -SPEED.close;
    this._open = Math.min(1, Math.max(SHUT, this._open + swing * dt));
    node.scaleX = Math.sign(node.scaleX) * this._open;
  }
}
