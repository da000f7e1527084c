import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { AreaProps } from './Trigger';

/** Spikes on the ground, deadly. */
export const Spikes = ({
  name = 'dead',
  y = GROUND_Y,
  width = 128,
  children,
  ...at
}: AreaProps) => (
  <node name={name} y={y} {...at} width={width} height={40} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={width - 16} height={26} offsetY={13} sensor />
    <Sprite path="2d/game/common/spikes64" type="tiled" />
    <GameBodyMsg msgId={GameMsgIds.dead} count={1} />
    <AnswersTry />
    {children}
  </node>
);
