import { CircleCollider, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry } from '@/level/kit';

/** It goes where it is thrown until it touches something, and stings until the rascal is down. */
export const Ball = () => (
  <node name="nodeBall">
    <RigidBody type="kinematic" gravityScale={3} angularDamping={3} />
    <CircleCollider radius={20} restitution={0.2} friction={2} />
    <Sprite path="2d/map075/ball" />
    <AnswersTry />
    <GameBodyMsg msgId={GameMsgIds.dead} count={1} />
    <GameBodyMsg3 msgId={GameMsgIds.map3} count={1} />
  </node>
);
