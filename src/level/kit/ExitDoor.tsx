import { BoxCollider, RigidBody, Skeleton } from '@/engine';
import { GameBodyMsg } from '../components/GameBodyMsg';
import { GameDoorEnd } from '../components/GameDoorEnd';
import { GROUND_Y } from './Ground';

/** The goal: who walks into it has won. */
export const ExitDoor = ({ name = 'CC_nodeDoorEnd', x = 0, y = GROUND_Y }) => (
  <node name={name} x={x} y={y} width={104} height={138} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={36} height={110} offsetY={56} sensor />
    <Skeleton path="skeleton/men" animation="idle" />
    <GameDoorEnd />
    <GameBodyMsg />
  </node>
);
