import { BoxCollider, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '../components/GameBodyMsg';
import { GameMsgIds } from '../GameMsgIds';
import { GROUND_Y } from './Ground';
import { Drowning } from './parts/Drowning';
import { Waves } from './parts/Waves';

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

/** Water with running waves. Put it before the ground, in whose gap it then lies. Who falls in has lost, unless it is `safe`. */
export const Sea = ({ name = 'sea', x = 0, y = GROUND_Y - 40, safe = false }) => (
  <node name={name} x={x} y={y}>
    <node name="nodeWave" anchorY={1} y={12}>
      <Sprite path="2d/game/ground/water1280" />
      <Waves />
    </node>
    {!safe && (
      <node name="depth" width={1400} height={60} y={-70}>
        <RigidBody type="static" />
        <BoxCollider sensor />
        <Drowning />
      </node>
    )}
  </node>
);
