/*
 * Builds a level in which a spring on a trolley can throw the hero up against the level's label,
 * which sends him over the wall. The label is a solid body that rides with the camera and reports
 * his touch as map2. Positions on the ground count from FLOOR, and what must stay within reach of
 * the label is grouped in CC_nodeYard, which map062 shifts as one.
 */
import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  CardView,
  Cat,
  ENTRY_HEIGHT,
  EntryDoor,
  ExitDoor,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Prop,
  Retort,
  RideWithCamera,
  Sign,
  Title,
  Walls,
} from '@/level/kit';
import { HudButton, HudLabel } from '@/level/kit/hud';
import { Space, Spring } from '@/sets/sky';
import { Regret } from './map062.aside';
import { Trolley } from './Trolley';

/** Low, so that the label is well above the wall. */
const FLOOR = -146;
/** Higher than he jumps. */
const WALL = { x: -160, width: 64, height: 172 };
/** Its left end lies under the label. */
const RAIL = { from: -425, to: -212 };

/**
 * Anchored at its lower left corner: it covers x from -160 to -96, and its top is at -146 + 172 =
 * 26.
 */
const Wall = () => (
  <node name="wall" {...WALL} y={FLOOR} anchorX={0} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    <Sprite path="2d/game/common/brick" type="tiled" />
    <AnswersTry />
  </node>
);

/**
 * The trolley starts at the right end of the rail. Being 96 wide it reaches to -164 there, 4
 * pixels short of the wall.
 */
const SpringOnRail = () => (
  <>
    <Picture path="2d/map062/rail" x={(RAIL.from + RAIL.to) / 2} y={FLOOR - 5} />
    <node name="trolley" x={RAIL.to} y={FLOOR} width={96} height={84} anchorY={0.1}>
      <Spring x={0} y={24} />
      <Picture path="2d/map062/trolley" y={14} />
      <Trolley {...RAIL} spring={ref('CC_nodeSpring')} />
    </node>
  </>
);

/**
 * The hero stands outside the yard, so map062 has to shift him separately by the same amount.
 */
export const map062 = (
  <Level name="map062" scrolls open entry={false} cat={false}>
    <CardView at={ref('CC_nodeRocket')} />
    <Space x={60} />
    <Title text="飞向外太空" />
    <Walls end={3000} />
    <Ground y={FLOOR} />
    <Prop name="CC_nodeRocket" picture="2d/map062/rocket" x={220} y={FLOOR}>
      <Retort line={'没油了~\n弹簧都比我强'} />
      <LastWord
        line={'外太空呢？\n你就飞到第62关？'}
        how={{ at: { x: -55, y: 80 }, toThe: 'left' }}
      />
    </Prop>
    <Prop picture="2d/map062/telescope" x={90} y={FLOOR}>
      <Retort line={'左上方发现\n不明飞行物……'} />
    </Prop>
    <Sign x={-10} y={FLOOR} text="当心碰头" />
    <ExitDoor x={400} y={FLOOR} />
    <node name="CC_nodeYard">
      <EntryDoor x={-468} y={FLOOR} />
      <Cat x={-468} y={FLOOR + ENTRY_HEIGHT} />
      <Wall />
      <SpringOnRail />
    </node>
    <HudLabel>
      <RigidBody type="static" />
      <BoxCollider friction={0} />
      <GameBodyMsg msgId={GameMsgIds.map2} />
      <RideWithCamera />
    </HudLabel>
    {(['Tip', 'Restart', 'Stop'] as const).map((kind) => (
      <HudButton kind={kind}>
        <RideWithCamera />
      </HudButton>
    ))}
    <Regret />
    <Hero x={-305} y={FLOOR} aniNode={ref('CC_nodeRole')} />
  </Level>
);
