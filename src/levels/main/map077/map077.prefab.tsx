import { BoxCollider, CircleCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  Cat,
  ExitDoor,
  FalseDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Plant,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { RoundTheWorld } from './map077.aside';
import { Prankster } from './Prankster';

/** Within reach of the prankster's boot. */
const DOOR_X = 320;

/** Unlike the kit's, it can be touched again. */
const Key = () => (
  <node name="CC_nodeKey" x={-120} y={GROUND_Y + 50} width={72} height={38}>
    <RigidBody type="static" />
    <CircleCollider radius={26} sensor />
    <GameBodyMsg msgId={GameMsgIds.map1} />
    <Picture path="2d/game/common/key">
      <Lively bob={5} sway={4} />
    </Picture>
    <AnswersTry />
  </node>
);

export const map077 = (
  <Level name="map077" place="spring" open entry={false} cat={false}>
    <Title text="《关于地球的形状和邻居家捣蛋小鬼的故事》" fontSize={40} y={165} />
    <Ground name="CC_nodeGroud" />
    <Prop picture="2d/map077/home" x={165} />
    <Prop picture="2d/map077/globe" x={0}>
      <Retort line="原来地球是圆的" by={ref('CC_nodeRole')} />
    </Prop>
    <Plant kind="treeBlossom" x={-215} retort={'他又绕回来了……\n第八圈'} />
    <Plant kind="tulip" x={-480} />
    <Plant kind="tulip" x={480} />
    <Cat x={-170} />
    <ExitDoor x={DOOR_X} active={false} />
    <FalseDoor name="CC_nodeDoorFalse" look="doorLocked" x={DOOR_X}>
      <node name="CC_nodePosFalse" x={26} y={50} />
    </FalseDoor>
    <Key />
    <node name="CC_nodeRoleMonster" y={GROUND_Y} width={70} height={96} anchorY={0} active={false}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameBodyMsg msgId={GameMsgIds.map2} count={1} />
      <Figure name="CC_nodeRoleMonsterSpine" who="imp" y={0} facesLeft>
        <Retort line={'背后？\n背后有什么好看的~'} />
      </Figure>
      <Prankster hero={ref('CC_nodeRole')} />
    </node>
    <RoundTheWorld />
    <Hero x={-340} />
  </Level>
);
