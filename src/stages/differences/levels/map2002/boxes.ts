import { RigidBody } from '@/engine';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { middleOf, puff, wobble } from '@/level/kit';
import { type DifferencesLevel, dragTogether } from '@/stages/differences/kit';

export const FLOOR = -208;
/** px/s; a box that lands faster breaks. It takes a fall of 125 px. */
const BREAKING = 400;

/** From now on the boxes can be lifted. The boy has warmed up, and is worried about them. */
export function letBoxesBreak(level: DifferencesLevel): void {
  const boxes = level.pair('nodeBox#');
  const grounds = level.pair('nodeGroud#_1');
  const props = level.pair('nodeBoxProp#');
  const boys = level.pair('nodeBoy#');
  for (const box of boxes.both) wobble(box, null);
  level.chat(boys, '热身完毕！', 2);
  boxes.onTap(() => level.chat(boys, '轻拿轻放！'));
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
