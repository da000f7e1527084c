import { ComponentBase } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { GROUND_Y } from '../measures';

/** Of a backdrop's picture. */
const WIDTH = 1278;
const HEIGHT = 768;

/** Lets a backdrop grow around its ground line where the frame shows more than the picture has. */
export class FillsFrame extends ComponentBase {
  override onLoad(): void {
    super.onLoad();
    this._grow();
    this.registerListeners({ MSG_VIEW_RESIZE: this._grow });
  }

  private _grow(): void {
    const { fullWidth, fullHeight } = mgrDirector;
    const below = (fullHeight / 2 + GROUND_Y) / (HEIGHT / 2 + GROUND_Y);
    const scale = Math.max(1, fullWidth / WIDTH, below);
    this.node.scale = scale;
    this.node.y = GROUND_Y * (1 - scale);
  }
}
