import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import type { ScrollView } from './ScrollView';

const SHORTEST_HANDLE = 24;
/** Seconds for which the bar stays after the content has come to rest, and in which it then fades. */
const STAY = 0.6;
const FADE = 0.3;

/** Shows on its node how much of a scroll view's content is in view, and where. */
export class ScrollBar extends Component {
  scrollView: ScrollView | null = null;
  handle: Node | null = null;
  vertical = true;
  /** The bar is there only while the content moves. */
  autoHide = true;
  private _resting = STAY + FADE;

  override lateUpdate(dt: number): void {
    const { scrollView: view, handle } = this;
    if (!view?.isValid || !handle?.isValid) return;
    const way = view.getMaxScrollOffset();
    const offset = view.getScrollOffset();
    if (this.vertical) this._show(handle, view.node.height, way.y, offset.y);
    else this._show(handle, view.node.width, way.x, -offset.x);
    this._resting = view.isScrolling ? 0 : this._resting + dt;
    const left = this.autoHide ? 1 - Math.max(0, this._resting - STAY) / FADE : 1;
    handle.opacity = (this.vertical ? way.y : way.x) > 0 ? 255 * left : 0;
  }

  private _show(handle: Node, seen: number, way: number, offset: number): void {
    const { node, vertical } = this;
    const track = vertical ? node.height : node.width;
    const length = Math.max(Math.min(SHORTEST_HANDLE, track), (track * seen) / (seen + way));
    const share = way > 0 ? Math.min(1, Math.max(0, offset / way)) : 0;
    const start = (track - length) * share;
    if (vertical) {
      handle.height = length;
      const top = (1 - node.anchorY) * track - start;
      handle.y = top - (1 - handle.anchorY) * length;
    } else {
      handle.width = length;
      handle.x = start - node.anchorX * track + handle.anchorX * length;
    }
  }
}
