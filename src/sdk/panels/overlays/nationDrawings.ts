/*
 * Lays out an ad from a sketch as a banner, an interstitial or an embedded picture. Each function
 * works out its sizes from the root and leaves the shared parts to the helpers of nationPieces.
 * Banner and embedded ad turn the root itself into the ad through placeAd, which resizes it, so
 * they must measure the root before that call. The interstitial keeps the root's size and puts an
 * area on it.
 */
import { type Overflow, WHITE } from '@/engine';
import type { AdStyle } from '../IMCPanel';
import { addBox, addLabel, BLACK, cardWidthIn, type TextStyle } from '../nodes';
import type { Sketch } from './NationView';
import { addCallToAction, addCorners, addIcon, placeAd } from './nationPieces';

/** Of an ad's main picture. */
const ASPECT = 16 / 9;

/** A line that may not shrink stands in the middle of its box, and what doesn't fit is cut off whole. */
const lineIn = (height: number, overflow: Overflow): Partial<TextStyle> =>
  overflow === 'shrink'
    ? { lineHeight: 24 }
    : { overflow, lineHeight: height, verticalAlign: 'top' };

/** A picture in the middle; icon and button to its left, two texts to its right. */
export function drawBanner(sketch: Sketch, style: Omit<AdStyle, 'height'>): void {
  const { surface, root, data } = sketch;
  const { ads, overflow } = surface.variant;
  const scale = style.width;
  // The root's shorter side counts. On 1024 × 576 with a scale of 1 the ad is 576 wide and 576 /
  // 3.5 ≈ 165 high.
  const width = Math.min(root.width, root.height) * scale;
  const height = width / 3.5;
  placeAd(sketch, style, { width, height });
  addCorners(sketch, root, 34 * scale, scale);
  surface.webPicture(addBox(root, 'picture', { width: height * ASPECT, height }), data.url);

  // What the picture leaves free on either side: of 576 it takes about 293, so a strip is about
  // 142 wide and its middle lies 217 from the ad's middle.
  const strip = (width - height * ASPECT) / 2;
  const x = (width - strip) / 2;
  const font = ads.bScaledFonts ? scale : 1;
  const side = 0.6 * Math.min(height, strip);
  const iconY = (side * 5) / 32;
  addIcon(sketch, root, { x: -x, y: iconY, width: side, height: side });
  // Midway between the icon's lower edge and the ad's.
  const buttonY = (iconY - side / 2 - height / 2) / 2;
  addCallToAction(sketch, { x: -x, y: buttonY, width: side, height: (side * 5) / 16 }, 18 * font);

  const look = { color: BLACK, horizontalAlign: 'left', overflow } as const;
  const column = { x, width: 0.8 * strip, anchorY: 1 };
  addLabel(
    root,
    data.title ?? '',
    { ...look, fontSize: 24 * font, ...lineIn(36 * scale, overflow) },
    { ...column, y: side / 2, height: 36 * scale },
  );
  addLabel(
    root,
    data.desc ?? '',
    { ...look, fontSize: 18 * font, lineHeight: 20 * font, verticalAlign: 'top' },
    { ...column, y: side / 2 - 36 * scale, height: 80 * scale },
  );
}

/** A picture, a line and a button below each other, on a shade that closes nothing. */
export function drawInterstitial(sketch: Sketch): void {
  const { surface, root, data } = sketch;
  const { ads, overflow } = surface.variant;
  surface.shade(root);
  const width = cardWidthIn(root);
  const height = width / ASPECT;
  const area = addBox(root, 'area', { y: (width - height) / 2, width, height });
  if (ads.bAlwaysWhite || !data.url) surface.fill(area, WHITE);
  surface.onClick(area, sketch.onClick);
  surface.webPicture(addBox(area, 'picture'), data.url);
  addCorners(sketch, area, 34);
  const side = width / 7;
  const inset = side / 2 + 0.02 * width;
  addIcon(sketch, area, { x: inset - width / 2, y: height / 2 - inset, width: side, height: side });

  // The area's lower edge, seen from the root's middle. The text box spans 10 to 46 below it, and
  // the button starts at 56.
  const below = width / 2 - height;
  const outline = ads.bOutlines ? BLACK : undefined;
  addLabel(
    root,
    data.desc || data.title || ads.noText,
    { fontSize: 24, verticalAlign: 'top', outline, ...lineIn(36, overflow) },
    { y: below - 28, width, height: 36 },
  );
  const button = { y: below - 56 - width / 16, width: width / 2.5, height: width / 8 };
  // The button hangs on the root, not on the area, so it needs a click handler of its own. In a
  // banner the root already has one.
  surface.onClick(addCallToAction(sketch, button, 24), sketch.onClick);
}

/** Only a picture. */
export function drawEmbedded(sketch: Sketch, style: AdStyle): void {
  const { surface, root, data } = sketch;
  placeAd(sketch, style, { width: root.width * style.width, height: root.height * style.height });
  surface.webPicture(addBox(root, 'picture'), data.url || data.icon);
  addCorners(sketch, root, 24);
}
