import {
  all,
  Component,
  delay,
  destroySelf,
  fadeIn,
  fadeOut,
  moveBy,
  Node,
  Sprite,
  seq,
} from '@/engine';
import { Tools } from '@/framework';

type Range = readonly [least: number, most: number];

/** Wavy lines rise around its node, one after the other, until it is disabled. */
export class HeatLines extends Component {
  /** Where they appear, in the node's space. */
  across: Range = [-40, 40];
  up: Range = [80, 120];
  /** Seconds between two; chosen once, so that two of these don't keep step. */
  every: Range = [0.6, 1];
  picture = '2d/game/fire/heatLine';

  private _pause = 0;
  private _left = 0;

  override onLoad(): void {
    this._pause = Tools.random(this.every[0] * 100, this.every[1] * 100) / 100;
  }

  override update(dt: number): void {
    this._left -= dt;
    if (this._left > 0) return;
    this._left += this._pause;
    this._raiseLine();
  }

  private _raiseLine(): void {
    const line = new Node('heatLine');
    line.transient = true;
    line.opacity = 0;
    line.setPosition(Tools.random(...this.across), Tools.random(...this.up));
    line.addComponent(Sprite, { path: this.picture });
    const glimmer = seq(fadeIn(0.3), delay(0.6), fadeOut(0.3));
    this.node.addChild(line);
    line.runAction(seq(all(moveBy(1.2, 0, Tools.random(30, 40)), glimmer), destroySelf()));
  }
}
