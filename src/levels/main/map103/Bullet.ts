import { Component, type Node, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { puff } from '@/level/kit';
import type { Tether } from './Tether';

/** Seconds of a step. In its nth step it makes n thousandths of the way that is left. */
const STEP = 0.016;
/** Pixels from the middle of what it hits, and of the hero's middle above his feet. */
const REACH = 56;
const BELLY = 50;

/** It homes in on the hero's balloon, or on where that has burst. Against the hero himself it bursts. */
export class Bullet extends Component {
  hero: Node = null!;
  balloon: Tether | null = null;

  private _time = 0;
  private _steps = 0;

  override update(dt: number): void {
    const { node, hero, balloon } = this;
    const belly = { x: hero.x, y: hero.y + BELLY };
    const target = balloon?.middle ?? belly;
    const isAt = (place: Vec2) => Tools.pDistance(node.position, place) <= REACH;
    for (this._time += dt; this._time >= STEP; this._time -= STEP) this._step(target);
    node.angle = Tools.angle(node.x, node.y, target.x, target.y);
    if (balloon?.holder === hero && isAt(target)) balloon.burst();
    else if (isAt(belly)) puff(node, node.worldPosition, null);
    else return;
    node.destroy();
  }

  private _step({ x, y }: Vec2): void {
    const { node } = this;
    const share = Math.min(1, ++this._steps / 1000);
    node.setPosition(node.x + (x - node.x) * share, node.y + (y - node.y) * share);
  }
}
