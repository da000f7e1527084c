import { BoxCollider, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GROUND_Y } from './Ground';

interface AreaProps {
  name?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  active?: boolean;
  children?: PrefabChild;
}

/** An invisible area around its place: the level hears `msgId` when the hero comes in. */
export const Trigger = ({
  name = 'trigger',
  width = 60,
  height = 200,
  msgId = GameMsgIds.map1,
  count = -1,
  children,
  ...at
}: AreaProps & { msgId?: GameMsgIds; count?: number }) => (
  <node name={name} {...at} width={width} height={height}>
    <RigidBody type="static" />
    <BoxCollider sensor />
    <GameBodyMsg msgId={msgId} count={count} />
    {children}
  </node>
);

/** The same, but who comes in has lost. */
export const Deadly = ({ name = 'dead', ...area }: AreaProps) => (
  <Trigger name={name} {...area} msgId={GameMsgIds.dead} count={1} />
);

/** Spikes on the ground, deadly. */
export const Spikes = ({ name = 'dead', y = GROUND_Y, width = 128, ...at }: AreaProps) => (
  <node name={name} y={y} {...at} width={width} height={40} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={width - 16} height={26} offsetY={13} sensor />
    <Sprite path="2d/game/common/spikes64" type="tiled" />
    <GameBodyMsg msgId={GameMsgIds.dead} count={1} />
  </node>
);
