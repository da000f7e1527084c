import { BoxCollider, color, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  BlockWall,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Plant,
  Retort,
  Title,
} from '@/level/kit';
import { MirrorLevel } from '@/stages/mirror/kit';

const SHAFT_X = -70;
const SHAFT_HALF = 116;

const Lift = () => (
  <node
    name="CC_nodePlatform"
    x={SHAFT_X}
    width={220}
    height={26}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="kinematic" />
    <BoxCollider friction={0} />
    <Sprite path="2d/map501/lift" />
    <GameBodyMsg msgId={GameMsgIds.map1} />
    <AnswersTry />
    <Retort line="手推不动！" by={ref('CC_nodeRole')} />
    <node name="CC_nodeLampUp" x={-13} y={-13} color={color('#7dffa0')} active={false}>
      <Sprite path="2d/map501/lamp" />
    </node>
    <node name="CC_nodeLampDown" x={13} y={-13} angle={180} color={color('#ff6b6b')} active={false}>
      <Sprite path="2d/map501/lamp" />
    </node>
  </node>
);

const Planks = () => (
  <node
    name="CC_nodePlanks"
    x={SHAFT_X}
    y={GROUND_Y}
    width={260}
    height={18}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <Sprite path="2d/map501/planks" />
  </node>
);

export const map501 = (
  <MirrorLevel name="map501">
    <Title text="方向很重要" x={-335} />
    <node x={SHAFT_X} width={200} height={1152}>
      <Sprite path="2d/map501/rail" type="tiled" />
    </node>
    {/* Sunk in a little: who stands on it is seen whole. */}
    <BlockWall of="stone" x={170} y={GROUND_Y - 20} blocks={5} />
    <Ground to={SHAFT_X - SHAFT_HALF} />
    <Ground from={SHAFT_X + SHAFT_HALF} />
    <Plant kind="tulip" x={250} retort={'翻墙来看我？\n真浪漫~'} />
    <Plant kind="treeBlossom" x={490} />
    <Planks />
    <Lift />
    <ExitDoor x={360}>
      <Retort line={'我在墙这边\n等你~'} />
    </ExitDoor>
    <Hero x={-350} />
  </MirrorLevel>
);
