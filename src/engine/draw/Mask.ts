import { Drawable } from './Drawable';
import { Graphics } from './Graphics';
import { SpriteFrame } from './SpriteFrame';

export type MaskType = 'rect' | 'ellipse' | 'graphics' | 'image';

/** Shows the node and all below it only inside a shape; switched off, it shows everything. */
export class Mask extends Drawable {
  private _type: MaskType = 'rect';
  private _inverted = false;
  private _path = '';
  private _frame: SpriteFrame | null = null;
  private _alphaThreshold = 0.1;

  /** `rect` and `ellipse` fill the node's box, `image` stretches a picture over it, `graphics` is drawn by hand. */
  get type(): MaskType {
    return this._type;
  }
  set type(type: MaskType) {
    this._type = type;
    this._changed();
  }

  /** Shows what lies outside the shape, as a scratched surface does. */
  get inverted(): boolean {
    return this._inverted;
  }
  set inverted(inverted: boolean) {
    this._inverted = inverted;
    this._changed();
  }

  /** Path of the picture whose opaque parts are the shape. */
  get path(): string {
    return this._path;
  }
  set path(path: string) {
    this._path = path;
    this.frame = path ? SpriteFrame.fromPath(path) : null;
  }

  get frame(): SpriteFrame | null {
    return this._frame;
  }
  set frame(frame: SpriteFrame | null) {
    this._frame = frame;
    this._changed();
  }

  /** How opaque the picture must be to count, 0 to 1; at 1 nothing counts. */
  get alphaThreshold(): number {
    return this._alphaThreshold;
  }
  set alphaThreshold(threshold: number) {
    if (threshold === this._alphaThreshold) return;
    this._alphaThreshold = threshold;
    this._changed();
  }

  /** The drawing that is the shape of a `graphics` mask: that of its own node. Colours don't matter. */
  get graphics(): Graphics {
    return this.node.getComponent(Graphics) ?? this.node.addComponent(Graphics);
  }
}
