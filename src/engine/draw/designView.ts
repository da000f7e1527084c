import { getHost } from '../host';
import type { Vec2 } from '../scene/geometry';

/** Which sides of the design area fill the window: both means that all of it stays visible. */
export type DesignFit = 'width' | 'height' | 'both';

/**
 * How design pixels lie in the window. The design area stands in its middle; what the window shows
 * beyond that is drawn as well.
 */
class DesignView {
  width = 1024;
  height = 576;
  fit: DesignFit = 'both';
  /** Counts changes of the design area. */
  version = 0;

  /** CSS pixels that one design pixel takes. */
  get scale(): number {
    const { view } = getHost();
    const across = view.width / this.width;
    const up = view.height / this.height;
    if (this.fit === 'both') return Math.min(across, up);
    return this.fit === 'width' ? across : up;
  }

  /** Place of the design area's upper left corner in the window, in CSS pixels. */
  get left(): number {
    return (getHost().view.width - this.width * this.scale) / 2;
  }
  get top(): number {
    return (getHost().view.height - this.height * this.scale) / 2;
  }

  /** From the window, in CSS pixels from its upper left corner, to the unmoved world. */
  toWorld(x: number, y: number): Vec2 {
    const { scale } = this;
    return { x: (x - this.left) / scale, y: this.height - (y - this.top) / scale };
  }

  /** And back. */
  toWindow(point: Vec2): Vec2 {
    const { scale } = this;
    return {
      x: this.left + point.x * scale,
      y: this.top + (this.height - point.y) * scale,
    };
  }
}

export const designView = new DesignView();

/** Sets the design area, in design pixels, and how it fits into the window. */
export function setDesignView(width: number, height: number, fit: DesignFit = 'both'): void {
  designView.width = width;
  designView.height = height;
  designView.fit = fit;
  designView.version++;
}
