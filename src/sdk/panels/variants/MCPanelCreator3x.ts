import { color, type Node, TOP_Z_INDEX, WHITE } from '@/engine';
import { BLACK } from '../nodes';
import { PanelCreator } from '../PanelCreator';
import type { Variant } from '../Variant';
import { lastingRoot } from './lastingRoot';
import { USUAL } from './MCPanelCreator';

const VARIANT: Variant = {
  ...USUAL,
  name: 'MCPanelCreator3x',
  orders: { usual: 0, blocker: 0, mark: 0, form: 0, ad: 0, interstitial: 0 },
  tip: { ...USUAL.tip, steps: [{ seconds: 1, rise: 50, opacity: 255 }] },
  privacy: { ...USUAL.privacy, link: { color: color(156, 176, 222) } },
  rectangle: { paint: { ...WHITE, a: 127 }, fontSize: 18, color: BLACK, textOpacity: 127 },
  bDebugInfoBlinks: false,
};

/** Draws on a canvas of its own, on which what comes later lies on top. */
export class MCPanelCreator3x extends PanelCreator {
  get variant(): Variant {
    return VARIANT;
  }

  getNodeCanvas(): Node {
    return lastingRoot('__QVSDK_CANVAS__', TOP_Z_INDEX);
  }
}
