import { BoxCollider, RigidBody, Skeleton } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { LetPenPass } from '@/level/components/LetPenPass';
import { GameMsgIds } from '@/level/GameMsgIds';
import { LetHeroPass } from '@/level/hero/LetHeroPass';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { GroundShadow } from '../ground/GroundShadow';
import type { DoorProps } from './DoorProps';
import { OnlyOnGround } from './OnlyOnGround';

/**
 * The goal: who walks into it has won. A `loose` one is moved by physics: it hangs on ropes, stands on things and
 * falls. With `onlyOnGround` it can't be entered while it flies. With a `msgId` the level hears that instead of a win.
 */
export const ExitDoor = ({
  name = 'CC_nodeDoorEnd',
  y = GROUND_Y,
  loose,
  onlyOnGround,
  msgId,
  children,
  ...at
}: DoorProps & { loose?: boolean; onlyOnGround?: boolean; msgId?: GameMsgIds }) => (
  <node name={name} y={y} {...at} width={104} height={138} anchorY={0}>
    {loose ? (
      <>
        <RigidBody fixedRotation linearDamping={0.6} />
        <BoxCollider width={40} height={138} offsetY={69} density={0.3} friction={0.8} />
        <LetHeroPass />
        <GroundShadow />
      </>
    ) : (
      <>
        <RigidBody type="static" />
        <BoxCollider width={36} height={110} offsetY={56} sensor />
        <LetPenPass />
      </>
    )}
    <Skeleton path="skeleton/men" animation="idle" />
    <GameDoorEnd />
    <GameBodyMsg msgId={msgId ?? GameMsgIds.end} />
    {onlyOnGround && <OnlyOnGround />}
    <AnswersTry />
    {children}
  </node>
);
