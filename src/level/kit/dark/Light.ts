import { Component, type Vec2 } from '@/engine';

const CORNERS = 40;

/** While its node is shown it cuts a hole into the `Darkness`, which moves, turns and grows with it. */
export class Light extends Component {
  /** All that are shining. */
  static readonly shining = new Set<Light>();

  /** Pixels. */
  reach = 120;
  /** Degrees that it opens, around the node's x axis: all round for a candle, about 35 for a flashlight. */
  spread = 360;

  override onEnable(): void {
    Light.shining.add(this);
  }

  override onDisable(): void {
    Light.shining.delete(this);
  }

  /** The edge of what it lights, in its node's space. */
  outline(): Vec2[] {
    const { reach, spread } = this;
    const arc = Array.from({ length: CORNERS + 1 }, (_, i) => {
      const angle = (i / CORNERS - 0.5) * spread * (Math.PI / 180);
      return { x: reach * Math.cos(angle), y: reach * Math.sin(angle) };
    });
    return spread < 360 ? [{ x: 0, y: 0 }, ...arc] : arc.slice(1);
  }
}
