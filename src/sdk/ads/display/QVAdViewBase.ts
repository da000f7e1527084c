import type { Node, Paint, Size } from '@/engine';
import { QVLog } from '../../core/services/QVLog';
import { QVTools } from '../../core/tools/QVTools';
import { addBox, addLabel, BLACK, black } from '../../panels/nodes';
import { swell } from '../../panels/overlays/buttonRow';
import type { Surface } from '../../panels/Surface';
import { MCPanelAlt } from '../../panels/variants/MCPanelAlt';
import { MCPanelCreator } from '../../panels/variants/MCPanelCreator';

/** Pixels of the canvas; `left` and `top` place the box's middle, from that of the screen. */
export interface ViewStyle extends Size {
  left: number;
  top: number;
}

/** A box that stands in for an ad while a channel has none, and closes when it is tapped. */
export abstract class QVAdViewBase {
  static readonly ENGINE_MAIN = 'main';
  static readonly ENGINE_ALT = 'alt';

  abstract readonly name: string;
  protected abstract readonly _order: number;
  protected abstract readonly _paint: Paint;

  readonly engine = QVTools.isAltEngine() ? QVAdViewBase.ENGINE_ALT : QVAdViewBase.ENGINE_MAIN;
  /** The root of what was drawn last. */
  view: Node | null = null;
  private readonly _surface: Surface = QVTools.isAltEngine()
    ? new MCPanelAlt()
    : new MCPanelCreator();

  getCanvasSize(): Size {
    return this._surface.getCanvasSize();
  }

  /** @param onClose answers true to keep the box */
  createView(style?: ViewStyle, onClose?: () => unknown): void {
    if (!style || !onClose) return;
    const surface = this._surface;
    const root = surface.open(this.name);
    if (!root) return;
    if (this.engine === QVAdViewBase.ENGINE_ALT) surface.fill(root, black(127));
    else {
      this._erase();
      root.zIndex = this._order;
    }
    this.view = root;
    const { left: x, top: y, width, height } = style;
    const box = surface.fill(addBox(root, 'box', { x, y, width, height }), this._paint);
    addLabel(box, 'X 关闭', { fontSize: 25, outline: BLACK });
    surface.onClick(box, () => onClose() === true || root.destroy(), swell(box));
  }

  onAdvShow(): void {
    QVLog.console.log(`${this.name}.show`);
  }

  onAdvClose(): void {
    QVLog.console.log(`${this.name}.hide`);
    this._erase();
  }

  onAdvDestroy(): void {
    QVLog.console.log(`${this.name}.destroy`);
    this._erase();
  }

  onAdvClicked(): void {
    QVLog.console.log(`${this.name}.click`);
  }

  private _erase(): void {
    this.view?.destroy();
    this.view = null;
  }
}
