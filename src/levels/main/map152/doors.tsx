import { instantiate, type Node } from '@/engine';
import { Tools } from '@/framework';
import { Area, Figure, Picture } from '@/level/kit';
import { randomItem } from '@/sets/queue';
import { Ledge } from './Ledge';

const SKINS = ['normal', 'normal1', 'normal2', 'normal3'];

const DoorBox = ({ x }: { x: number }) => (
  <Area name="nodeDoorBox" x={x} width={130}>
    <Picture path="2d/map152/cottage" y={-2} anchorY={0} />
    <Picture name="zhuangshi" path={`2d/map152/decoration${Tools.random(3)}`} y={-2} anchorY={0} />
    <Figure name="npc" who="customer" skin={Tools.randomArr(SKINS)!} y={0} facesLeft />
    <Ledge y={141} width={150} />
  </Area>
);

/** One more house along the street, and somebody in its door. No two look alike. */
export function buildDoor(street: Node, x: number): Node {
  const door = street.addChild(instantiate(<DoorBox x={x} />));
  randomItem(residentOf(door));
  return door;
}

export const residentOf = (door: Node): Node => door.find('npc')!;
