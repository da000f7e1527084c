import {
  type Action,
  delay,
  easeIn,
  fadeOut,
  forever,
  later,
  type Node,
  on,
  put,
  seq,
  tweenTo,
} from '@/engine';
import { unregisterTouchHandler } from '@/framework';
import { appear, cutScene, dragAndDrop, figureOf, GROUND_Y } from '@/level/kit';

/** Degrees against her hanging arm at which it leans away from her. */
const IN_HAND = 128;
/** px/s */
const FALLING = 300;
const PLUCKED_SCALE = 1.5;

const waft = (puff: Node): Action =>
  on(
    puff,
    put({ scale: 0, opacity: 0 }),
    tweenTo(1, { scaleX: 1, scaleY: 1, opacity: 255 }),
    delay(0.5),
    fadeOut(0.5),
  );

/** The flower is in her hand until the player pulls it out. Where it falls it takes root, and `scent` shows there. */
export function offerFlower(flower: Node, girl: Node, scent: Node): void {
  const layer = flower.parent!;
  flower.parent = figureOf(girl)!.getAttachedNode('huahua');
  flower.angle = IN_HAND;
  dragAndDrop(flower, {
    threshold: 50,
    bounds: { bottom: GROUND_Y },
    miss: 'stay',
    onStart: () => {
      flower.moveInto(layer);
      flower.angle = 0;
      flower.scale = PLUCKED_SCALE;
    },
    onMiss: () => {
      unregisterTouchHandler(flower);
      const fall = tweenTo((flower.y - GROUND_Y) / FALLING, { y: GROUND_Y }).ease(easeIn(1.5));
      cutScene(
        layer,
        on(flower, fall),
        later(() => on(scent, put({ x: flower.x }))),
        appear(scent),
        forever(seq(...scent.children.map(waft))),
      );
    },
  });
}
