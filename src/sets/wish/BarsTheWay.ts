import { Component, type Node, RigidBody } from '@/engine';
import { figureOf } from '@/level/kit/actors/actor';

/** Pixels beside him within which he minds the hero, and by which he stays above the hero's feet. */
const NEAR = 110;
const ABOVE = 130;
/** Share of the difference that he grows in a second. */
const QUICKNESS = 14;

/** There is no way over him: while he has his body, he stretches as high as the hero jumps. */
export class BarsTheWay extends Component {
  hero: Node = null!;
  private _figure: Node = null!;
  private _scale = 1;

  override start(): void {
    this._figure = figureOf(this.node)!.node;
    this._scale = this._figure.scaleY;
  }

  override update(dt: number): void {
    const { node, hero, _figure: figure } = this;
    const isNear = Math.abs(hero.x - node.x) < node.width / 2 + NEAR;
    const bars = isNear && node.getComponent(RigidBody)!.enabled;
    const stretch = bars ? Math.max(1, (hero.y - node.y + ABOVE) / node.height) : 1;
    figure.scaleY += (this._scale * stretch - figure.scaleY) * Math.min(1, QUICKNESS * dt);
  }
}
