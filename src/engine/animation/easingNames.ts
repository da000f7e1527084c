import * as easing from '../actions/easing';

/** How a key runs to the next one; `step` holds its value until then. */
export const EASINGS = {
  linear: easing.linear,
  step: () => 0,
  sineIn: easing.sineIn,
  sineOut: easing.sineOut,
  sineInOut: easing.sineInOut,
  quadIn: easing.quadIn,
  quadOut: easing.quadOut,
  quadInOut: easing.quadInOut,
  cubicIn: easing.cubicIn,
  cubicOut: easing.cubicOut,
  backIn: easing.backIn,
  backOut: easing.backOut,
  backInOut: easing.backInOut,
  elasticOut: easing.elasticOut,
  bounceOut: easing.bounceOut,
} satisfies Record<string, easing.Easing>;

export type EasingName = keyof typeof EASINGS;
