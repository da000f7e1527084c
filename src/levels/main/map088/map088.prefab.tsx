import { BoxCollider, RigidBody, ref } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GamePushForward } from '@/level/components/GamePushForward';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  GROUND_Y,
  Ground,
  GroundShadow,
  Hero,
  LetHeroPass,
  Level,
  Lively,
  Picture,
  Prop,
  Retort,
  TopWall,
  WithinReach,
} from '@/level/kit';
import { FURNITURE, Furniture } from '@/level/kit/rooms';
import { Bed } from '@/sets/bed';
import { LoopSound } from '@/shell/sound/LoopSound';
import { Clock } from './Clock';
import { WhoWillWakeMe } from './map088.aside';

const ALARM = 191;
const BED_X = 300;
/** Height of its foot from which a fall breaks a clock: well above the hero's head. */
const HIGH = 10;

const AlarmClock = ({ number, x, y }: { number: number; x: number; y: number }) => (
  <node name={`CC_nodeClock${number}`} x={x} y={y} width={76} height={76} anchorY={0}>
    <RigidBody gravityScale={3} fixedRotation bullet />
    <BoxCollider width={54} height={70} offsetY={35} friction={0.8} />
    <GroundShadow width={60} />
    <LetHeroPass />
    <GameDragBody />
    <GameBoxFall limitHeight={HIGH} bOnlyFall />
    <WithinReach floor={GROUND_Y - 4} />
    <Clock picture={ref(`clockSpite${number}`)} voice={ref(`nodeVoice${number}`)} />
    <Retort line="抖得抓不住！" by={ref('CC_nodeRole')} />
    {/* While it rings, it covers all of the clock's own box. */}
    <node name={`clockSpite${number}`} y={35} width={96} height={132}>
      <Picture path={`2d/map088/clock${number}`} />
      <Picture name={`nodeVoice${number}`} path="2d/map088/ringing" active={false}>
        <LoopSound soundId={ALARM} />
      </Picture>
    </node>
  </node>
);

/** Those of the backdrop. */
const Curtains = () => (
  <node name="curtains" x={-372} y={94} width={190} height={170}>
    <AnswersTry />
    <Retort line={'拉上也没用，\n是它们太吵！'} by={ref('CC_nodeRole')} />
  </node>
);

/** Furniture with a clock on it. The hero walks past, and a clock whose middle is beyond the edge falls past. */
const Stand = ({ kind, x, clock }: { kind: 'table' | 'nightstand'; x: number; clock: number }) => {
  const { width, top } = FURNITURE[kind];
  return (
    <>
      <Furniture kind={kind} x={x} />
      <node
        x={x}
        y={GROUND_Y + top}
        width={width}
        height={8}
        anchorY={1}
        group={NodeGroup.platform}
      >
        <RigidBody type="kinematic" />
        <BoxCollider width={width - 50} friction={0.8} />
        <LetHeroPass />
      </node>
      <AlarmClock number={clock} x={x} y={GROUND_Y + top} />
    </>
  );
};

/** It is wider than the place where he lies down, so he can only get on top of it. */
const Bulge = () => (
  <node
    name="CC_nodeBedBody"
    x={BED_X}
    y={GROUND_Y}
    width={150}
    height={104}
    anchorY={0}
    active={false}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    <GameBodyMsg msgId={GameMsgIds.map1} />
    <Picture name="CC_nodeQuiltBig" path="2d/map088/bulge" x={16} y={22} anchorY={0}>
      <Lively breathe={0.03} period={0.5} />
    </Picture>
  </node>
);

export const map088 = (
  <Level name="map088" title="睡个好觉" place="bedroom">
    <Curtains />
    <Ground />
    <TopWall name="CC_nodeBlockTop" />
    <Bed x={BED_X} />
    <Bulge />
    <Stand kind="table" x={-170} clock={1} />
    <AlarmClock number={2} x={-30} y={GROUND_Y} />
    <Stand kind="nightstand" x={70} clock={3} />
    <AlarmClock number={4} x={-290} y={GROUND_Y} />
    <Stand kind="nightstand" x={465} clock={5} />

    <node name="CC_nodeClockParent">
      <Prop name="CC_nodeClockBroken" picture="2d/map088/broken" active={false}>
        <RigidBody type="kinematic" />
        <BoxCollider width={50} height={30} offsetY={18} sensor />
        <GamePushForward />
      </Prop>
    </node>
    <WhoWillWakeMe />
    <Hero x={-385} />
  </Level>
);
