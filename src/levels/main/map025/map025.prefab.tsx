import { BoxCollider, RigidBody, Skeleton } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { ExitDoor, Ground, Hero, Level, Lively, Plant, Prop, SpeechBubble } from '@/level/kit';
import { GORGE } from './map025';

/** World height at which a fall ends: deep enough to think of the restart button on the way. */
const DEPTH = -1000;

/** A hero of an earlier attempt, still in the middle of his jump. */
const Forebear = ({ name }: { name: string }) => (
  <node name={name} y={1000} width={66} height={84} anchorY={0} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider width={64} height={78} offsetY={39} friction={0.8} />
    <GameBodyMsg msgId={GameMsgIds.map1} count={1} />
    <node opacity={150}>
      <Skeleton path="skeleton/quibbet" animation="jump02" timeScale={0.3} />
      <Lively bob={3} />
    </node>
  </node>
);

export const map025 = (
  <Level name="map025" title="斑羚飞渡" place="sunset">
    <Ground to={-GORGE} />
    <Ground name="farSide" from={GORGE} />
    <Plant kind="little01" x={-250} />
    <Prop picture="2d/map025/antelope" x={430} />
    <SpeechBubble x={430} y={-28} text={'我是踩着前辈\n过来的～'} after={1} side="right" />
    <ExitDoor x={295} />
    <Forebear name="CC_node1" />
    <Forebear name="CC_node2" />
    <Forebear name="CC_node3" />
    <Hero x={-360} bottomLimit={DEPTH} />
  </Level>
);
