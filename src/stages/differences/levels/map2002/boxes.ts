import { type Node, RigidBody } from '@/engine';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { middleOf, puff, wobble } from '@/level/kit';
import { type DifferencesLevel, dragTogether } from '@/stages/differences/kit';

export const FLOOR = -208;
/** px/s; a box that lands faster breaks. It takes a fall of 125 px. */
const BREAKING = 400;

/** What the boy has to say to whoever touches the box. */
const WARNINGS = ['轻拿轻放！', '千万别从高处摔！'];

/** From now on the boxes can be lifted. The boy says so, and is worried, which tells what to do with them. */
export function letBoxesBreak(level: DifferencesLevel): void {
  if (!level.find('CC_nodeBox1')) return;
  const boxes = level.pair('nodeBox#');
  const grounds = level.pair('nodeGroud#_1');
  const props = level.pair('nodeBoxProp#');
  const boys = level.pair('nodeBoy#');
  for (const box of boxes.both) wobble(box, null);
  level.chat(boys, '热完身了，搬箱子！', 2);

  let taps = 0;
  let bDropped = false;
  boxes.onTap(() => level.chat(boys, WARNINGS[taps++ % WARNINGS.length]));
  dragTogether(boxes, { floor: FLOOR, onDrop: () => (bDropped = true) });

  const onContact = ({ selfCollider, otherCollider }: TriggerPayload = {}) => {
    const box = selfCollider!.node;
    if (otherCollider?.node !== grounds.beside(boxes, box)) return;
    if (box.getComponent(RigidBody)!.linearVelocity.y >= -BREAKING) {
      if (bDropped) level.chat(boys, '好险，没摔碎！');
      return;
    }
    unpack(box, props.beside(boxes, box));
  };
  level.registerListeners({ [GameMsgStrs[GameMsgIds.map3]]: onContact });
}

/** They are open from the beginning, unless a quick player has just broken them himself. */
export function unpackBoxes(level: DifferencesLevel): void {
  if (!level.find('CC_nodeBox1')) return;
  const boxes = level.pair('nodeBox#');
  const props = level.pair('nodeBoxProp#');
  for (const box of boxes.both) unpack(box, props.beside(boxes, box));
}

function unpack(box: Node, prop: Node): void {
  prop.setPosition(box.x, FLOOR + box.height);
  prop.active = true;
  puff(box, middleOf(box));
  box.destroy();
}
