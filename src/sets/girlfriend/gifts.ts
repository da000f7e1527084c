import { type Action, destroySelf, type Node, on, seq, tweenTo } from '@/engine';
import { type Hop, hopTo } from '@/level/kit/actors/hopTo';
import { sound } from '@/level/kit/cutscene/steps';

const GIFT_SOUND = 121;
const LAP = { x: 20, y: 40 };

/** A gift hops from his head into her lap, or to another place of whoever takes it. */
export const handOver = (gift: Node, to: Node, hop: Hop = LAP): Action =>
  seq(sound(GIFT_SOUND), hopTo(gift, to, hop));

/** It dwindles and is gone. */
export const useUp = (gift: Node): Action =>
  on(gift, tweenTo(0.3, { scaleX: 0, scaleY: 0, opacity: 0 }), destroySelf());
