import { color, type Node, type Size, WHITE } from '@/engine';
import type { AdStyle } from '../IMCPanel';
import { addBox, addLabel, type Box } from '../nodes';
import type { Sketch } from './NationView';

/* What the ads that the SDK draws have in common. */

const TAG = { width: 44, height: 24 };
const NO_ICON = color(220, 0, 50);
const GREEN = color(100, 220, 50);

/** Makes the root a white ad that takes clicks. At 0 it touches the left or lower edge, at 1 the opposite one. */
export function placeAd(sketch: Sketch, { x, y }: Pick<AdStyle, 'x' | 'y'>, size: Size): void {
  const { surface, root } = sketch;
  root.setPosition((root.width - size.width) * (x - 0.5), (root.height - size.height) * (y - 0.5));
  root.setContentSize(size.width, size.height);
  surface.onClick(surface.fill(root, WHITE), sketch.onClick);
}

/** The button that closes it in the upper right corner, and in the lower one the tag that tells it is an ad. */
export function addCorners(sketch: Sketch, parent: Node, side: number, tagScale = 1): void {
  const { surface } = sketch;
  const inCorner = (width: number, height: number, up: 1 | -1): Box => ({
    x: (parent.width - width) / 2,
    y: (up * (parent.height - height)) / 2,
    width,
    height,
  });
  const close = addBox(parent, 'close', inCorner(side, side, 1));
  surface.picture(close, 'native_adv_close');
  surface.onClick(close, sketch.closeByHand);
  const tag = addBox(parent, 'tag', inCorner(TAG.width * tagScale, TAG.height * tagScale, -1));
  surface.picture(tag, 'native_adv_tag');
}

export function addIcon({ surface, data }: Sketch, parent: Node, box: Box): void {
  const icon = addBox(parent, 'icon', box);
  if (data.icon) surface.webPicture(icon, data.icon);
  else surface.fill(icon, NO_ICON);
}

export function addCallToAction(sketch: Sketch, box: Box, fontSize: number): Node {
  const { surface, root, data } = sketch;
  const { ads, overflow } = surface.variant;
  const button = surface.fill(addBox(root, 'button', box), GREEN);
  const outline = ads.bOutlines ? GREEN : undefined;
  addLabel(button, data.targetTitle || '点击查看', { fontSize, overflow, outline });
  return button;
}
