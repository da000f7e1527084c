import { BoxCollider, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameDragHorizontal } from '@/level/components/GameDragHorizontal';
import { ExitDoor, Hero, Level, Lively, Sea } from '@/level/kit';

const DECK = -112;

/** What stands on it is a part of its grip, so that a finger finds it. */
const Raft = ({ name, x, children }: { name: string; x: number; children?: PrefabChild }) => (
  <node
    name={name}
    x={x}
    y={DECK}
    width={200}
    height={130}
    anchorY={0.3}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider width={192} height={36} offsetY={-18} friction={0.6} />
    <GameDragHorizontal />
    <node anchorY={1} y={4}>
      <Sprite path="2d/map014/raft" />
      <Lively breathe={0.02} />
    </node>
    {children}
  </node>
);

export const map014 = (
  <Level name="map014" title="相对运动" place="sea">
    <Raft name="CC_nodeRaftHero" x={-250} />
    <Raft name="CC_nodeRaftDoor" x={300}>
      <ExitDoor x={20} y={0} />
    </Raft>
    <Sea />
    <Hero x={-250} y={DECK} />
  </Level>
);
