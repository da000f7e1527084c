import { type Action, call, forever, moveBy, type Node, on, seq, tweenTo } from '@/engine';

/* Steps of the little scenes that props play. Places are in the space of the prop's target. */

const SETTLE_TIME = 0.3;

/** The prop goes to its place and stays there. */
export const settle = (prop: Node, to: Parameters<typeof tweenTo>[1]): Action =>
  on(prop, tweenTo(SETTLE_TIME, to));

/** The prop goes into the painting. */
export const meltInto = (prop: Node, x: number, y: number): Action =>
  settle(prop, { x, y, scale: 0 });

/** A child of the target gives way to the one after it. */
export const swap = (target: Node, first = 0): Action =>
  call(() => {
    target.children[first].active = false;
    target.children[first + 1].active = true;
  });

/** Up and down for ever, so many seconds each way. */
export const bob = (node: Node, height: number, seconds: number): Action =>
  on(node, forever(seq(moveBy(seconds, 0, height), moveBy(seconds, 0, -height))));
