import { app, color, type Node, TOP_Z_INDEX as TOP, WHITE } from '@/engine';
import { BLACK, black } from '../nodes';
import { PanelCreator } from '../PanelCreator';
import type { Variant } from '../Variant';

/** The usual panels. The other variants say only what they change. */
export const USUAL: Variant = {
  name: 'MCPanelCreator',
  orders: {
    usual: TOP,
    blocker: TOP,
    mark: TOP - 10,
    form: TOP - 10,
    ad: TOP - 10,
    interstitial: TOP - 11,
  },
  bComesBack: true,
  shade: 127,
  noTitle: '',
  overflow: 'shrink',
  sheet: { bFreeButtons: true, placeholder: '<<输入框>>', maxLength: 1024 },
  tip: { inset: 0, anchorY: 0.5, steps: [{ seconds: 1.5, rise: 50, opacity: 255 }] },
  picker: { title: { fontSize: 40 }, titleDepth: 25, listInset: 50 },
  prompt: { titleY: 115, textY: 5, textOverflow: 'shrink', noText: '内容' },
  webView: { areaInset: 80, areaY: -20, color: BLACK, bJsonOnly: false },
  privacy: {
    side: 450,
    areaY: 3,
    title: '隐私政策',
    color: BLACK,
    link: { color: color(100, 149, 237), outline: WHITE },
  },
  rectangle: { paint: black(127), fontSize: 18, color: WHITE, textOpacity: 255 },
  mark: { bCentred: false, cellShift: { x: 0, y: 0 } },
  bDebugInfoBlinks: true,
  ads: {
    bScaledFonts: false,
    bOutlines: true,
    bAlwaysWhite: true,
    noText: '',
    embedded: 'embedded',
  },
  form: {
    bCopies: true,
    bFramed: false,
    name: { height: 56, shift: 15 },
    field: { height: 24, maxLength: 100 },
    backing: { height: 40, overhang: 20, bInFront: true },
  },
};

/** Draws on the game's own canvas, so what it draws goes with the scene. */
export class MCPanelCreator extends PanelCreator {
  get variant(): Variant {
    return USUAL;
  }

  getNodeCanvas(): Node | null {
    const canvas = app.scene.getChildByName('Canvas');
    if (!canvas) this.warn('getNodeCanvas', 'nodeCanvas not found!');
    return canvas;
  }
}
