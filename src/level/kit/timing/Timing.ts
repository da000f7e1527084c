import { Component, forever, moveTo, type Node, seq } from '@/engine';

/** Seconds from the middle to one end. */
const HALF_WAY = 0.4;

/** Where the marker was stopped: below the zone, in it (its edges too), or above. */
export type Shot = 'low' | 'hit' | 'high';

/** The life of a `TimingBar`. */
export class Timing extends Component {
  marker: Node = null!;
  zone: Node = null!;

  get isRunning(): boolean {
    return this.node.active;
  }

  /** The bar shows, and its marker runs up and down from the middle. */
  showBar(): void {
    const { node, marker } = this;
    const to = (time: number, y: number) => moveTo(time, marker.x, y);
    const top = node.height / 2;
    node.active = true;
    marker.stopAllActions();
    marker.y = 0;
    marker.runAction(forever(seq(to(HALF_WAY, top), to(2 * HALF_WAY, -top), to(HALF_WAY, 0))));
  }

  /** The marker stops and the bar goes. */
  stop(): Shot {
    const { marker, zone } = this;
    marker.stopAllActions();
    this.node.active = false;
    if (Math.abs(marker.y) <= zone.height / 2) return 'hit';
    return marker.y < 0 ? 'low' : 'high';
  }
}
