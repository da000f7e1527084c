import { RigidBody } from '@/engine';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { middleOf, puff, wobble } from '@/level/kit';
import { type DifferencesLevel, dragTogether } from '@/stages/differences/kit';

export const FLOOR = -208;
/** px/s; a box that lands faster breaks. It takes a fall of 125 px. */
const BREAKING = 400;

/** From now on the boxes can be lifted. They give a start, so that the player thinks of it. */
export function letBoxesBreak(level: DifferencesLevel): void {
  const boxes = level.pair('nodeBox#');
  const grounds = level.pair('nodeGroud#_1');
  const props = level.pair('nodeBoxProp#');
  for (const box of boxes.both) wobble(box, null);
  dragTogether(boxes, { floor: FLOOR });

  const onContact = ({ selfCollider, otherCollider }: TriggerPayload = {}) => {
    const box = selfCollider!.node;
    if (otherCollider?.node !== grounds.beside(boxes, box)) return;
    if (box.getComponent(RigidBody)!.linearVelocity.y >= -BREAKING) return;
    const prop = props.beside(boxes, box);
    prop.setPosition(box.x, FLOOR + box.height);
    prop.active = true;
    puff(box, middleOf(box));
    box.destroy();
  };
  level.registerListeners({ [GameMsgStrs[GameMsgIds.map3]]: onContact });
}
