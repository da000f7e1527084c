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
import {
  AnswersTry,
  appear,
  cutScene,
  dragAndDrop,
  figureOf,
  GROUND_Y,
  Remarks,
  Retort,
  remark,
  wobble,
} from '@/level/kit';

/** Radians by which it leans away from her in her hand. */
const LEAN = 0.5;
/** px/s */
const FALLING = 300;
const PLUCKED_SCALE = 1.5;
/** Hers, to who only taps it. */
const TAPPED = ['闻闻就好，\n别碰呀~', '轻点儿！\n再碰就掉了~'];
/** His, to who would pull it out again. */
const ROOTED = ['生根啦，拔不动！', '就让它长这儿吧，\n老远都闻得到'];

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
export function offerFlower(flower: Node, girl: Node, hero: Node, scent: Node): void {
  const layer = flower.parent!;
  flower.parent = figureOf(girl)!.getAttachedNode('huahua');
  const grip = flower.addComponent(HeldUp);
  const answers = new Remarks(TAPPED);
  dragAndDrop(flower, {
    threshold: 50,
    bounds: { bottom: GROUND_Y },
    miss: 'stay',
    onTap: () => {
      wobble(flower);
      answers.by(girl, undefined, { about: flower });
    },
    onStart: () => {
      grip.destroy();
      remark(girl, '哎！我的花！');
      flower.moveInto(layer);
      flower.angle = 0;
      flower.scale = PLUCKED_SCALE;
    },
    onMiss: () => {
      unregisterTouchHandler(flower);
      flower.addComponent(AnswersTry);
      flower.addComponent(Retort, { line: ROOTED, by: hero });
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
