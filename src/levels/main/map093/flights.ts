import { type Action, forever, hide, meanwhile, type Node, rotateBy, scaleTo, seq } from '@/engine';
import { Tools } from '@/framework';
import { flyTo } from '@/level/kit';

/** A node flies into another, and is gone. */
const flyInto = (...flight: Parameters<typeof flyTo>): Action =>
  seq(flyTo(...flight), scaleTo(0.2, 0));

export const keyFlight = (keyhole: Node): Action => flyInto(keyhole);

/** It whirls into the hole, over the top or from below. */
export function swallowedBy(hole: Node): Action {
  const lift = Tools.random(100, 150) * Tools.randomArr([-1, 1])!;
  return seq(
    meanwhile(forever(rotateBy(1, -360))),
    flyInto(hole, { bends: [0.1, 0.2], lift, seconds: [0.8, 1] }),
    hide(),
  );
}
