import { BoxCollider, color, Label, RigidBody, ref, Sprite } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  CameraFollow,
  Cat,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Prop,
  Retort,
  ScriptDoor,
  Walls,
} from '@/level/kit';
import { Coworker } from './Coworker';
import { NewsFromTheOffice } from './map086.aside';
import { Pile } from './Pile';
import { ARM, Platform } from './Platform';

const HUT_X = -450;
const EXIT_X = 1150;
const PIN = { x: 230, y: GROUND_Y + 72 };

const Site = () => (
  <>
    <Picture path="2d/map086/shell" x={800} y={GROUND_Y} anchorY={0} />
    <node x={400} y={GROUND_Y} width={2560} height={110} anchorY={0}>
      <Sprite path="2d/map086/hoarding" type="tiled" />
    </node>
    <Prop picture="2d/game/site/girders" x={640} retort={'我是钢梁，\n不归你搬'} />
    <Prop picture="2d/game/site/barrier" x={990} />
    <Picture path="2d/map086/hut" x={HUT_X - 15} y={GROUND_Y} anchorY={0}>
      <node x={15} y={160}>
        <Label text="工友宿舍" fontSize={24} />
      </node>
    </Picture>
    <Picture path="2d/map086/board" x={105} y={GROUND_Y} anchorY={0}>
      <node name="CC_labelCount" y={186} color={color('#ffe08a')}>
        <Label text="剩余： 00000" fontSize={32} lineHeight={37} />
      </node>
      <AnswersTry />
      <Retort line="一块一块搬，得搬到退休" by={ref('CC_nodeRole')} />
    </Picture>
  </>
);

const Seesaw = () => (
  <node name="seesaw">
    <node name="CC_nodePlatform" {...PIN}>
      <Picture path="2d/map086/plank" x={-ARM} y={-2} anchorX={0} />
      <node name="CC_nodePlatformLeft" x={55 - ARM} width={130} height={90} />
      <node name="CC_nodeBlockStart" x={120} y={12} width={200} height={126} anchorY={0}>
        <AnswersTry />
        <Retort line="推不动！" by={ref('CC_nodeRole')} />
        <Picture path="2d/map086/trolley" anchorY={0} />
        <node name="stacks" y={26} />
        <Pile bFull />
      </node>
      <Platform load={ref('CC_nodeBlockStart')} nodePlatformLeft={ref('CC_nodePlatformLeft')} />
    </node>
    <Prop picture="2d/map086/trestle" x={PIN.x} />
  </node>
);

export const map086 = (
  <Level name="map086" title="搬砖吧Quibbet！" place="city" open entry={false} cat={false}>
    <CameraFollow end={1280} />
    <Walls start={-512} end={1280} />
    <Site />
    <Ground to={1800} />
    <Cat x={-45} />
    <ScriptDoor dim name="CC_nodeDoorFalse" x={HUT_X} />
    <Picture path="2d/map086/unload" x={-240} y={GROUND_Y} anchorY={0}>
      <node y={172}>
        <Label text="卸砖处" fontSize={28} />
      </node>
      <AnswersTry />
    </Picture>
    {/* Wider than the other zone: a last brick can still be put down when that one has arrived. */}
    <node name="CC_nodeBlockEnd" x={-240} y={GROUND_Y} width={300}>
      <Picture path="2d/map086/bay" y={-5} />
      <node name="stacks" />
      <Pile />
    </node>
    <Seesaw />
    <ExitDoor x={EXIT_X} msgId={GameMsgIds.map1} />
    <node name="CC_nodeBar" x={EXIT_X + 10} width={20} height={1000}>
      <RigidBody type="static" />
      <BoxCollider friction={0} />
    </node>
    {[1, 2, 3, 4, 5].map((i) => (
      <Figure name={`nodeRoleCompany${i}`} who="worker" x={HUT_X} active={false}>
        <Coworker />
      </Figure>
    ))}
    <NewsFromTheOffice />
    <Hero x={-340} />
  </Level>
);
