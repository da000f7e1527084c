import { Component } from '@/engine';
import type { Gust } from '@/stages/climbing/kit';

/** Degrees: by which it hangs when the air is still, and by which it flaps in a gust. */
const LIMP = 72;
const FLAP = 4;
/** Radians a second of its flapping. */
const FLAP_SPEED = 22;

/** Lifts a windsock as the wind rises. */
export class Flutter extends Component {
  gust: Gust = null!;

  override update(): void {
    const { strength, sinceOn } = this.gust;
    this.node.angle = LIMP * (1 - strength) + FLAP * strength * Math.sin(sinceOn * FLAP_SPEED);
  }
}
