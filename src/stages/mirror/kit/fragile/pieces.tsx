import { BoxCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Crate, GROUND_Y, Ground, Picture, Plant, Prop, Title } from '@/level/kit';

/** Ground, title and scenery of the yard. */
export const Yard = () => (
  <>
    <Title text="易碎物品的作用" x={-200} />
    <Ground />
    <Prop picture="fence" x={-90} />
    <Plant kind="sunflower" x={-10} />
    <Plant kind="bush" x={470} />
  </>
);

/** A crate that bears nobody, and the heap that is left of it. One can stand on a `firm` heap. */
export const FragileCrate = ({ x, firm }: { x: number; firm?: boolean }) => (
  <>
    <node
      name="CC_nodeBoxBad"
      y={GROUND_Y}
      width={100}
      height={40}
      anchorY={0}
      group={NodeGroup.platform}
      active={false}
    >
      {firm && [<RigidBody type="static" />, <BoxCollider friction={0.6} />]}
      <Picture path="2d/game/common/crateBroken" y={-3} anchorY={0} />
    </node>
    <Crate name="CC_nodeBox" x={x} push breaksFrom={100}>
      <GameBodyMsg msgId={GameMsgIds.map1} />
      <Picture path="2d/game/mirror/fragile" y={36} angle={-6} />
    </Crate>
  </>
);
