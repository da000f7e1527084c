import { Component, delay, destroySelf, instantiate, type Node, seq } from '@/engine';
import { vyl_smoke } from '@/shell/effects/vyl_smoke.prefab';

/** Pixels from cloud to cloud, the size of one, and the seconds that it lasts. */
const DUST = { every: 220, scale: 0.55, seconds: 0.8 };

/** Turns a picture as far as its node has moved sideways, whoever moved it, and leaves dust behind. */
export class Rolling extends Component {
  picture: Node = null!;
  radius = 0;

  private _lastX = 0;
  private _sinceDust = 0;

  override start(): void {
    this._lastX = this.node.x;
  }

  override lateUpdate(): void {
    const way = this.node.x - this._lastX;
    this._lastX = this.node.x;
    this.picture.angle -= (way / this.radius) * (180 / Math.PI);
    this._sinceDust += Math.abs(way);
    if (this._sinceDust >= DUST.every) this._raiseDust();
  }

  private _raiseDust(): void {
    const { x, y, parent } = this.node;
    const dust = parent!.addChild(instantiate(vyl_smoke), -1);
    this._sinceDust = 0;
    dust.setPosition(x, y - this.radius / 2);
    dust.scale = DUST.scale;
    dust.runAction(seq(delay(DUST.seconds), destroySelf()));
  }
}
