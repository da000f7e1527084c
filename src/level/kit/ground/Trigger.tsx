import { BoxCollider, type PrefabChild, RigidBody } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { type Harm, Harmful } from '@/level/harms';

export interface AreaProps {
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

/** The same, but who comes in has lost, and shows by what `harm`. */
export const Deadly = ({
  name = 'dead',
  harm = 'sting',
  children,
  ...area
}: AreaProps & { harm?: Harm }) => (
  <Trigger name={name} {...area} msgId={GameMsgIds.dead} count={1}>
    <Harmful harm={harm} />
    {children}
  </Trigger>
);
