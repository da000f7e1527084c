import {
  type Action,
  Component,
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
import { appear, cutScene, dragAndDrop, figureOf, GROUND_Y, remark } from '@/level/kit';

/** Radians by which it leans away from her in her hand. */
const LEAN = 0.5;
/** px/s */
const FALLING = 300;
const PLUCKED_SCALE = 1.5;

/** She holds it up, whatever her arm does. */
class HeldUp extends Component {
  override lateUpdate(): void {
    const hand = this.node.parent!;
    const { x, y } = hand.worldPosition;
    const tip = { x: x - Math.sin(LEAN), y: y + Math.cos(LEAN) };
    const up = hand.convertToNodeSpaceAR(tip);
    this.node.angle = (Math.atan2(up.y, up.x) * 180) / Math.PI - 90;
  }
}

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
  const grip = flower.addComponent(HeldUp);
  dragAndDrop(flower, {
    threshold: 50,
    bounds: { bottom: GROUND_Y },
    miss: 'stay',
    onStart: () => {
      grip.destroy();
      remark(girl, '哎！我的花！', 1.4, { below: true });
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
