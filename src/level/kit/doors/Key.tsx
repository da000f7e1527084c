import { CircleCollider, RigidBody, ref, Sprite } from '@/engine';
import { GameKey } from '@/level/components/GameKey';
import { GROUND_Y } from '../ground/Ground';
import { Lively } from '../motion/Lively';
import { AnswersTry } from '../touch/AnswersTry';

/** Flies to the locked exit when the hero touches it, and opens it. */
export const Key = ({ name = 'CC_nodeKey', x = 0, y = GROUND_Y + 50, active = true }) => (
  <node name={name} x={x} y={y} width={72} height={38} active={active}>
    <RigidBody type="static" />
    <CircleCollider radius={26} sensor />
    <node>
      <Sprite path="2d/game/common/key" />
      <Lively bob={5} sway={4} />
    </node>
    <AnswersTry />
    <GameKey
      nodePosEnd={ref('posEnd')}
      nodeDoorFalse={ref('nodeDoorFalse')}
      nodeDoorEnd={ref('CC_nodeDoorEnd')}
    />
  </node>
);
