import { BoxCollider, RigidBody, Skeleton, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  ExitDoor,
  FADED,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Plant,
  Title,
  WithinReach,
} from '@/level/kit';

const MONSTER_X = 130;

export const map026 = (
  <Level name="map026" entry={false} place="forest">
    <Title text="就是力量" x={60} />
    <Ground />
    <Plant kind="tree" x={-110} />
    <Plant kind="little05" x={250} />
    <ExitDoor x={340} />
    <node name="CC_nodeMenBegin" x={-400} y={GROUND_Y} width={104} height={138} anchorY={0}>
      <node name="CC_nodeMenSpineBegin" color={FADED} width={104} height={138} anchorY={0}>
        <Skeleton path="skeleton/men" animation="idle" />
      </node>
    </node>
    <node
      name="CC_nodeMonster"
      x={MONSTER_X}
      y={GROUND_Y}
      width={144}
      height={156}
      anchorY={0}
      group={NodeGroup.platform}
    >
      <node y={-4} anchorY={0}>
        <Sprite path="2d/map026/monster" />
        <Lively breathe={0.025} />
      </node>
      <RigidBody type="static" />
      <BoxCollider width={110} height={900} offsetY={450} friction={0} />
      <AnswersTry />
      <GameBodyMsg msgId={GameMsgIds.map1} />
    </node>
    <node name="CC_node1" x={-320} y={GROUND_Y}>
      <Figure who="quibbet" y={0} />
    </node>
    <Title name="CC_nodeLabel" text="团结" x={-125}>
      <WithinReach />
    </Title>
    <Hero x={-230} />
  </Level>
);
