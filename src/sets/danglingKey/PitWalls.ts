import { Component, type Node } from '@/engine';
import { Tools } from '@/framework';
import { GROUND_Y } from '@/level/measures';

/** Pixels from the key's middle to its edge. */
const RADIUS = 26;

/** A swift finger hauls the key by its rope faster than walls can hold it. Below the ground it stays in the pit. */
export class PitWalls extends Component {
  /** The key. */
  of: Node = null!;
  from = 0;
  to = 0;

  override lateUpdate(): void {
    const { of: key, from, to } = this;
    if (!key.activeInScene || key.y > GROUND_Y) return;
    const x = Tools.clampf(key.x, from + RADIUS, to - RADIUS);
    if (x !== key.x) key.x = x;
  }
}
