import { QVTimer } from '../../core/services/QVTimer';
import type { Rectangle } from '../IMCPanel';
import { addBox, addLabel, guard } from '../nodes';
import type { Surface } from '../Surface';

/** Seconds until one that was lost comes back. */
const COME_BACK = 0.1;

/** Named boxes that show where a part of the screen lies on this device. */
export class ReferenceRects {
  /** How to end each one, whether it is shown or about to come back. */
  private readonly _ends = new Map<string, () => void>();

  constructor(private readonly _surface: Surface) {}

  /** The place in fractions of the screen, from its lower left corner; the size in pixels of the canvas. */
  show(name: string, ...rectangle: Rectangle): void {
    this.hide(name);
    const surface = this._surface;
    const root = surface.open('showReferenceRect');
    if (!root) return;
    const [x, y, width, height, anchorX = 0.5, anchorY = 0.5] = rectangle;
    const { place } = surface.getReferenceSizes();
    const box = addBox(root, name, {
      x: (x - 0.5) * place.width + (0.5 - anchorX) * width,
      y: (y - 0.5) * place.height + (0.5 - anchorY) * height,
      width,
      height,
    });
    const { paint, textOpacity, ...style } = surface.variant.rectangle;
    surface.fill(box, paint);
    addLabel(box, name, { ...style, overflow: 'none' }).node.opacity = textOpacity;
    const onLost = () => {
      if (!surface.variant.bComesBack) return;
      const timer = QVTimer.callLater(COME_BACK, () => this.show(name, ...rectangle));
      this._ends.set(name, () => timer.stop());
    };
    this._ends.set(name, guard(root, onLost));
  }

  /** The place in pixels of the window, from its upper left corner. */
  showFromViewPoint(name: string, ...[x, y, ...rest]: Rectangle): void {
    const { view } = this._surface.getReferenceSizes();
    this.show(name, x / view.width, 1 - y / view.height, ...rest);
  }

  /** The size in fractions, too. */
  showFromScale(name: string, ...[x, y, width, height, ...anchor]: Rectangle): void {
    const { size } = this._surface.getReferenceSizes();
    this.show(name, x, y, width * size.width, height * size.height, ...anchor);
  }

  hide(name: string): void {
    this._ends.get(name)?.();
    this._ends.delete(name);
  }

  hideAll(): void {
    for (const name of [...this._ends.keys()]) this.hide(name);
  }
}
