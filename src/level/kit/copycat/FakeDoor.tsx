import { color, Label, type Node, Skeleton, Sprite } from '@/engine';
import { registerTouchHandler, Tools } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import { GROUND_Y } from '../ground/Ground';
import { wobble } from '../motion/wobble';
import { AnswersTry } from '../touch/AnswersTry';

/** It stays where a finger can reach it. */
const RANGE = 460;

/** Greyer than the exit, and what it is good for is written on it. */
export const FakeDoor = ({ x }: { x: number }) => (
  <node name="CC_nodeDoorFalse" x={x} y={GROUND_Y} width={120} height={180} anchorY={0}>
    <node name="CC_nodeMenSpine" color={color('#b9c2f0')}>
      <Skeleton path="skeleton/men" animation="idle" />
      <GameDoor />
    </node>
    <node y={152} angle={4}>
      <Sprite path="2d/game/copycat/plate" />
      <node y={2} color={color('#2b2340')}>
        <Label text="只进不出" fontSize={25} />
      </node>
    </node>
    <AnswersTry />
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
