import { BoxCollider, RigidBody, ref, Skeleton, Sprite } from '@/engine';
import {
  AnswersTry,
  CameraFollow,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  OnBone,
  Picture,
  Platform,
  Prop,
  Retort,
  Sign,
  Title,
} from '@/level/kit';
import { Gun } from '@/sets/guns';
import { Gunman } from './map103.aside';
import { Pump } from './Pump';

const PUMP_X = -20;
const ISLAND = { x: -230, y: 440 };
/** Under it he floats at the height of the door. */
const CEILING = 580;
const TOWER = { x: 420, y: GROUND_Y + 131 };

/** Clouds so thick that nobody floats through them. */
const Ceiling = () => (
  <node name="ceiling" y={CEILING} width={2400} height={200} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    {Array.from({ length: 36 }, (_, i) => (
      <Picture
        path="2d/game/bg/cloud3"
        x={((i % 12) - 5.5) * 150 + Math.floor(i / 12) * 60}
        y={200 - Math.floor(i / 12) * 56 + (i % 2) * 10}
        scale={1.3}
      />
    ))}
  </node>
);

export const map103 = (
  <Level name="map103" scrolls>
    <Title text="飞蛋环游记" x={-20} y={216} />
    <CameraFollow axis="y" max={384} />
    <Picture path="2d/game/bg/cloud1" x={260} y={400} />
    <Ceiling />
    <node name="ladder" x={ISLAND.x} y={ISLAND.y - 20} width={56} height={250} anchorY={1}>
      <Sprite path="2d/game/common/ladder" type="tiled" />
      <AnswersTry />
      <Retort line="梯子太高，跳不上去" by={ref('CC_nodeRole')} />
    </node>
    <Platform {...ISLAND} width={220} />
    <ExitDoor {...ISLAND} />
    <Prop picture="2d/game/lookout/tower" x={TOWER.x} />
    <Figure name="CC_nodeRoleMonster" who="cowboy" {...TOWER} animation="qiang_idle" facesLeft>
      <Retort line={'天上的气球，\n来一个打一个'} />
      <Gun>
        <OnBone bone="chegngan2" />
      </Gun>
      <node name="ownBalloon" x={-16} y={125} zIndex={-1} active={false}>
        <Picture path="2d/game/common/string" />
        <Picture path="2d/game/common/balloonYellow" y={66} />
      </node>
    </Figure>
    <Sign x={ISLAND.x} text="出口">
      <Picture path="2d/map103/arrow" y={122}>
        <AnswersTry />
        <Retort line="出口……在天上？" by={ref('CC_nodeRole')} />
      </Picture>
    </Sign>
    <Ground />
    <Picture path="2d/map103/booth" x={PUMP_X} y={GROUND_Y + 82}>
      <AnswersTry />
    </Picture>
    <node name="CC_nodeMonsterParent">
      <Figure
        name="CC_nodeMonster"
        who="monster"
        x={-700}
        scale={0.9}
        animation="walk"
        active={false}
      />
    </node>
    <Pump x={PUMP_X} />
    <node name="balloons">
      <node name="CC_nodeQq" x={-700} width={96} height={100} anchorY={0.12} active={false}>
        <node name="string" width={3} anchorY={1}>
          <Sprite path="2d/game/common/string" sizeMode="custom" />
        </node>
        <node name="spineQq">
          <Skeleton path="skeleton/balloon" animation="idle01" />
        </node>
      </node>
    </node>
    <Hero x={-370} />
    <Gunman />
    <Picture name="CC_nodeBullet" path="2d/game/guns/plunger" scale={0.8} active={false} />
  </Level>
);
