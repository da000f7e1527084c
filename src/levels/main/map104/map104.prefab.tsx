import { BoxCollider, color, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  CardView,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  LastWord,
  Level,
  Lively,
  LockedExit,
  Picture,
  Retort,
  Title,
} from '@/level/kit';
import { Capsule, RADIUS } from './Capsule';
import { Claw } from './Claw';
import { Addict } from './map104.aside';

const MACHINE = { x: 70, y: GROUND_Y + 201 };
/** The claw's own space. */
const RAIL = { x: MACHINE.x, y: 200, scale: 0.8 };
const WALL = { x: MACHINE.x - 210, y: 87 };
/** Under the end of the rail. */
const PODIUM = { x: -270, y: GROUND_Y + 38 };

const CAPSULES = [
  { prize: 'sock', tint: '#6ec6f1' },
  { prize: 'bear', tint: '#f0688c' },
  { prize: 'duck', tint: '#83cc86' },
  { prize: 'key', tint: '#ff8a3c' },
  { prize: 'bone', tint: '#c9a7f5' },
];

const Finger = ({ name, side }: { name: string; side: number }) => (
  <node x={12 * side} y={2} scaleX={side}>
    <Picture name={name} path="2d/map104/finger" anchorX={0.14} anchorY={0.93} />
  </node>
);

const Flash = ({ name, x, scale }: { name: string; x: number; scale: number }) => (
  <Picture name={name} path="2d/game/effect/spark" x={x} y={176} scale={scale} opacity={0} />
);

export const map104 = (
  <Level name="map104" place="shop" entry={-470}>
    <Ground />
    <LockedExit x={420} />
    <Picture path="2d/map104/back" {...MACHINE} />
    <node name="rail" x={-345} y={RAIL.y + 18} width={230} height={14} anchorX={0}>
      <Sprite path="2d/map104/rail" sizeMode="custom" />
    </node>
    <node name="CC_nodeBalls">
      {CAPSULES.map((capsule, i) => (
        <Capsule {...capsule} x={2 + 58 * i} y={-44 + RADIUS} />
      ))}
    </node>
    <node {...RAIL}>
      <node name="CC_nodeClaw" width={110} height={130}>
        <Claw />
        <AnswersTry />
        <node name="cable" y={14} width={5} anchorY={0} color={color('#8d99ae')}>
          <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
        </node>
        <node name="CC_nodeGrip" y={-42} />
        <Finger name="nodeClawLeft" side={-1} />
        <Finger name="nodeClawRight" side={1} />
        <Picture path="2d/map104/hub" y={8} />
      </node>
    </node>
    <Picture name="CC_nodeMachineWell" path="2d/map104/wall" {...WALL}>
      <AnswersTry />
      <Retort line={'有裂缝，\n手敲不碎'} by={ref('CC_nodeRole')} />
    </Picture>
    <Picture name="CC_nodeMachineBad" path="2d/map104/stumps" {...WALL} active={false}>
      <Picture name="CC_nodeMachineBadProp" path="2d/map104/shards" x={-60} />
    </Picture>
    <Picture path="2d/map104/front" {...MACHINE} />
    <Title text="抓娃娃高手" x={MACHINE.x} y={259} fontSize={36} />
    <Flash name="CC_nodeLeftEffect" x={WALL.x} scale={2} />
    <Flash name="CC_nodeLeftEffectBig" x={WALL.x} scale={5} />
    <Flash name="CC_nodeRightEffect" x={MACHINE.x + 210} scale={2} />
    <node name="podium" {...PODIUM} width={150} height={40} anchorY={1}>
      <RigidBody type="static" />
      <BoxCollider friction={0.6} />
      <Sprite path="2d/map104/podium" />
      <AnswersTry />
    </node>
    <node name="CC_nodePropParent">
      <node name="CC_nodeYKQProp" x={PODIUM.x + 8} y={PODIUM.y} width={40} height={50} anchorY={0}>
        <RigidBody type="static" />
        <BoxCollider width={80} height={50} offsetY={25} sensor />
        <GameBodyMsg msgId={GameMsgIds.map2} />
        <AnswersTry />
        <Picture path="2d/map104/remote" y={36}>
          <Lively bob={4} />
        </Picture>
      </node>
    </node>
    <LastWord line={'那个娃娃……\n自己走了？！'} by={ref('ball_duck')} />
    <Key active={false} y={GROUND_Y + RADIUS} />
    <Hero x={-410} />
    <Addict />
    <CardView above={110} width={740} />
    <node name="CC_nodeYKQ" x={52} y={34} active={false}>
      <Picture path="2d/map104/remote" scale={0.7}>
        <AnswersTry />
      </Picture>
      <Picture
        name="CC_nodeYKQSignal"
        path="2d/map104/signal"
        x={34}
        y={36}
        angle={40}
        active={false}
      />
    </node>
    <ActionButton name="CC_buttonClaw" icon="2d/map104/iconClaw" text="抓" replacesJump />
  </Level>
);
