import { type Rect, Sprite } from '@/engine';
import { bind, Tools, ViewBase } from '@/framework';
import type { JumpEntry } from '@/shell/bridge/ChannelInfo';

const SIZE = 72;

/** The icon of another game in a strip. */
export class vGuessYouLikeItem extends ViewBase<{ info?: JumpEntry }> {
  spriteIcon = bind(Sprite);

  constructor(context?: { info?: JumpEntry }) {
    super(context);
    this.setContentSize(SIZE, SIZE);
  }

  override _getResourceName(): string {
    return 'node/vGuessYouLikeItem';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._refresh();
  }

  fillData(info: JumpEntry): void {
    this.context.info = info;
    if (this.isResourceLoaded()) this._refresh();
  }

  private _refresh(): void {
    const { info } = this.context;
    if (info?.url) this.spriteIcon.loadSpriteFrameAndKeepSize(info.url);
  }

  /** Null while there is nothing to touch. */
  getTouchRect(): Rect | null {
    if (!this.isResourceLoaded()) return null;
    return Tools.calcNodeBoundingBoxToWorld(this.spriteIcon.node);
  }
}
