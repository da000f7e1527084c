import { Component, type Node } from '@/engine';
import { figureOf } from '@/level/kit';

/** Pixels by which it goes on under his fur. */
const HIDDEN = 34;

/** A stocking of elastic, from a shoe that stays where it is to wherever the monster has got to. */
export class Tether extends Component {
  monster: Node = null!;
  /** Pixels from his middle to his hip. */
  hip = 0;

  override start(): void {
    for (const own of ['tui1', 'tui2', 'shadow']) figureOf(this.monster)!.setAttachment(own, null);
  }

  override lateUpdate(): void {
    const { node, monster } = this;
    const x = monster.x + this.hip - node.parent!.x;
    const y = monster.y + HIDDEN - node.parent!.y - node.y;
    node.height = Math.hypot(x, y);
    node.angle = (Math.atan2(-x, y) * 180) / Math.PI;
  }
}
