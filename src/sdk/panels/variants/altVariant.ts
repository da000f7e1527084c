import { color, WHITE } from '@/engine';
import { black } from '../nodes';
import type { Variant } from '../Variant';

const TEXT = color('#606060');

export const ALT: Variant = {
  name: 'MCPanelAlt',
  orders: { usual: 0, blocker: 1000, mark: 1000, form: 0, ad: 1010, interstitial: 1000 },
  bComesBack: false,
  shade: 128,
  noTitle: '标题',
  overflow: 'clamp',
  sheet: { bFreeButtons: false, placeholder: '', maxLength: 0 },
  tip: {
    inset: 10,
    anchorY: 1,
    steps: [
      { seconds: 1, rise: 100, opacity: 255 },
      { seconds: 0.5, rise: 50, opacity: 0 },
    ],
  },
  picker: { title: { fontSize: 36, horizontalAlign: 'left' }, titleDepth: 28, listInset: 55 },
  prompt: { titleY: 120, textY: 15, textOverflow: 'wrap', noText: '正文' },
  webView: { areaInset: 70, areaY: -30, color: TEXT, bJsonOnly: true },
  privacy: { side: 400, areaY: 5, title: null, color: TEXT, link: { color: color('#6495ED') } },
  rectangle: { paint: black(128), fontSize: 30, color: WHITE, textOpacity: 255 },
  mark: { bCentred: true, cellShift: { x: 1, y: -1.5 } },
  bDebugInfoBlinks: false,
  ads: {
    bScaledFonts: true,
    bOutlines: false,
    bAlwaysWhite: false,
    noText: 'desc',
    embedded: 'embed',
  },
  form: {
    bCopies: false,
    bFramed: true,
    name: { height: 70, shift: 0 },
    field: { height: 56, maxLength: 0 },
    backing: { height: 56, overhang: 0, bInFront: false },
  },
};
