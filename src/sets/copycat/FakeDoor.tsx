import { color, type Node, Skeleton } from '@/engine';
import { registerTouchHandler, Tools } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import { Retort } from '@/level/kit/speech/Retort';
import { Placard } from '@/level/kit/speech/words';
import { GROUND_Y } from '@/level/measures';
import { wobble } from '@/level/motion/wobble';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** It stays where a finger can reach it. */
const RANGE = 460;

/** Greyer than the exit, and what it is good for is written on it. */
export const FakeDoor = ({ x }: { x: number }) => (
  <node name="CC_nodeDoorFalse" x={x} y={GROUND_Y} width={120} height={180} anchorY={0}>
    <node name="CC_nodeMenSpine" color={color('#b9c2f0')}>
      <Skeleton path="skeleton/men" animation="idle" />
      <GameDoor />
    </node>
    <Placard text="只进不出" y={152} angle={4}>
      <Retort line={'出来过的？\n一个也没有'} />
    </Placard>
    <AnswersTry />
    <Retort line={'客人来了，\n我才上班~'} />
  </node>
);

/** From now on a tap opens it and a finger pushes it along. It gives a start, so that the player thinks of it. */
export function freeDoor(door: Node): void {
  wobble(door);
  registerTouchHandler(door, (event) => {
    if (event.isClick()) door.getComponentInChildren(GameDoor)!.doOpen();
    if (event.name === 'moved') door.x = Tools.clampf(door.x + event.getDelta().x, -RANGE, RANGE);
  });
}
