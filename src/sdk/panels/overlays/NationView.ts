import type { Node } from '@/engine';
import type { NationAd, QVAdvNativeData } from '../IMCPanel';
import type { Surface } from '../Surface';

/** What the drawing of an ad is given. Its root begins as large as the canvas. */
export interface Sketch {
  surface: Surface;
  root: Node;
  data: QVAdvNativeData;
  onClick(): void;
  closeByHand(): void;
}

/** The place of one kind of ad that the SDK draws: free, or showing until it is closed, even if its scene has gone. */
export class NationView {
  private _showing: { root: Node; ad: Partial<NationAd> } | null = null;

  constructor(
    private readonly _surface: Surface,
    private readonly _operation: string,
    private readonly _kind: string,
    private readonly _order: 'ad' | 'interstitial' = 'ad',
  ) {}

  show(ad: Partial<NationAd> = {}, draw: (sketch: Sketch) => void): void {
    const surface = this._surface;
    if (this._showing) {
      const busy = `已经有 ${this._kind} 正在展示中`;
      surface.warn(this._operation, busy);
      ad.onError?.(busy);
      return;
    }
    const root = surface.open(this._operation, this._order);
    if (!root) {
      ad.onError?.('nodeCanvas not found!');
      return;
    }
    this._showing = { root, ad };
    const onClick = () => ad.onClick?.();
    draw({
      surface,
      root,
      data: ad.nationData ?? {},
      onClick,
      closeByHand: () => this.close(true),
    });
    ad.onShow?.();
  }

  /** The place is free before anybody hears of it, so the next ad may be shown at once. */
  close(bManual = false): void {
    const showing = this._showing;
    this._showing = null;
    showing?.root.destroy();
    showing?.ad.onClose?.(bManual);
  }
}
