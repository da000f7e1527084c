import { BoxCollider, type Node, type PrefabChild, RigidBody } from '@/engine';
import { GameBodyMsg2 } from '@/level/components/GameBodyMsg2';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GROUND_Y } from '@/level/measures';

interface AreaProps {
  name: string;
  x: number;
  /** Of its foot. */
  y?: number;
  width?: number;
  height?: number;
  active?: boolean;
  children?: PrefabChild;
}

/** A place where the hero can do something, around the pictures that are its children. See `watchAreas`. */
export const Area = ({ y = GROUND_Y, width = 60, height = 120, children, ...at }: AreaProps) => (
  <node {...at} y={y} width={width} height={height} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider sensor />
    <GameBodyMsg2 msgIdIn={GameMsgIds.map1} msgIdOut={GameMsgIds.map2} />
    {children}
  </node>
);

/** Whether somebody is within `reach` pixels to either side of a thing; half its width unless said. */
export function standsAt(who: Node, thing: Node, reach = thing.width / 2): boolean {
  return Math.abs(who.worldPosition.x - thing.worldPosition.x) <= reach;
}
