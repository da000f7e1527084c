import { BoxCollider, RigidBody, ref, Skeleton } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameDoorActor } from '@/level/components/GameDoorActor';
import type { DoorProps } from '@/level/kit/doors/DoorProps';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** An exit with legs, for levels on `RunawayDoorLevel`. The hero's `aniNode` is `ref('CC_nodeDoorSpine')`. */
export const RunawayDoor = ({ x = 0, y = GROUND_Y, children }: DoorProps) => (
  <node name="CC_nodeDoorEnd" x={x} y={y} width={104} height={138} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={36} height={110} offsetY={56} sensor />
    <GameBodyMsg />
    <node name="CC_nodeDoorSpine">
      <Skeleton path="skeleton/men" animation="idle" />
      <GameDoorActor spineRef={ref('CC_nodeDoorSpine', Skeleton)} />
    </node>
    <AnswersTry />
    {children}
  </node>
);
