import { BoxCollider, RigidBody } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Picture } from '../things/Picture';
import type { BlockProps } from './BlockProps';
import { Plate } from './Plate';

/** A button on the floor. It stays down while the hero stands on it; the level hears `msgId`. */
export const FloorButton = ({
  name = 'floorButton',
  y = GROUND_Y,
  msgId = GameMsgIds.map1,
  children,
  ...at
}: BlockProps & { msgId?: GameMsgIds }) => (
  <node name={name} y={y} {...at} width={88} height={26} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={56} height={18} offsetY={9} sensor />
    <Plate />
    <GameBodyMsg msgId={msgId} />
    <Picture name="up" path="2d/game/common/floorButton" anchorY={0} y={-4} />
    <Picture name="down" path="2d/game/common/floorButtonDown" anchorY={0} y={-4} active={false} />
    <AnswersTry />
    {children}
  </node>
);
