/*
 * Shows a text a quarter of the root's height above the middle and plays the variant's steps on
 * it.
 */
import { all, destroySelf, fadeTo, moveBy, seq } from '@/engine';
import { addLabel } from '../nodes';
import type { Surface } from '../Surface';

/** A line that rises and goes. Tips don't wait for each other. */
export function showTip(surface: Surface, text: string): void {
  const root = surface.open('showMsgTip');
  if (!root) return;
  const { inset, anchorY, steps } = surface.variant.tip;
  const box = { x: -inset / 2, y: root.height / 4, width: root.width - inset, anchorY };
  addLabel(root, text, { fontSize: 20, overflow: 'wrap' }, box);
  const moves = steps.map(({ seconds, rise, opacity }) =>
    all(moveBy(seconds, 0, rise), fadeTo(seconds, opacity)),
  );
  // The steps run one after another, each moving and fading at once; destroySelf must come last,
  // as it removes the root.
  root.runAction(seq(...moves, destroySelf()));
}
