import { Flicker } from './Flicker';

/** Shows its node's children in turn, one at a time: running water, a fan, an alarm. */
export class FlipBook extends Flicker {
  override every = 0.1;
  private _page = -1;

  override onLoad(): void {
    this._change();
  }

  protected override _change(): void {
    const pages = this.node.children;
    this._page = (this._page + 1) % pages.length;
    for (let i = 0; i < pages.length; i++) pages[i].active = i === this._page;
  }
}
