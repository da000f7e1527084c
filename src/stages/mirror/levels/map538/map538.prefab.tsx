import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Harmful } from '@/level/harms';
import {
  AnswersTry,
  Cat,
  ExitDoor,
  FAR,
  FlipBook,
  GROUND_Y,
  Ground,
  GroundShadow,
  Hero,
  LetHeroPass,
  Picture,
  Retort,
  Sign,
  Title,
  WithinReach,
} from '@/level/kit';
import { MirrorLevel } from '@/stages/mirror/kit';
import { StillHolds } from './map538.aside';

/** x of each spike. Nobody fits between two of them. */
const SPIKES = Array.from({ length: 15 }, (_, i) => (i - 7) * 96);
/** Of the ceiling's underside, above its node. */
const UNDERSIDE = 10;
/** Under a stump it holds the other spikes just above the hero's head. */
const GLASS = { width: 96, height: 140 };

const Spike = ({ x }: { x: number }) => (
  <node name="dead" x={x} width={96} height={80} anchorY={1}>
    <RigidBody type="static" />
    <BoxCollider width={62} height={80} offsetY={-40} sensor />
    <GameBodyMsg msgId={GameMsgIds.dead} count={1} />
    <Harmful harm="crush" />
    <Sprite path="2d/map538/spike" />
    <AnswersTry />
    <Picture name="crack" path="2d/map538/crack" y={-42} scale={0} />
  </node>
);

const Stump = ({ x }: { x: number }) => (
  <node name="deadBad" x={x} width={96} height={44} anchorY={1} active={false}>
    <RigidBody type="static" />
    <BoxCollider width={62} height={44} offsetY={-22} sensor />
    <Sprite path="2d/map538/stump" />
    <AnswersTry />
  </node>
);

const Ceiling = () => (
  <node name="CC_nodeGroudTop" y={200}>
    <node y={UNDERSIDE}>
      <Ground name="rock" y={600} depth={600} flush bare />
      <node name="CC_nodeDead">
        {SPIKES.map((x) => (
          <Spike x={x} />
        ))}
      </node>
      <node name="CC_nodeDeadBad">
        {SPIKES.map((x) => (
          <Stump x={x} />
        ))}
      </node>
      <node width={2 * FAR} height={28} anchorY={0}>
        <Sprite path="2d/map538/beam" type="tiled" />
      </node>
    </node>
  </node>
);

const LookingGlass = () => (
  <Picture path="2d/game/mirror/lookingGlass" y={-7} anchorY={0} scale={1.25}>
    <Picture path="2d/game/mirror/fragile" x={16} y={38} angle={-10} scale={0.7} />
  </Picture>
);

export const map538 = (
  <MirrorLevel name="map538" place="cave" entry={false} cat={false}>
    <Title text="易碎品的作用" y={70} />
    <Ground name="CC_nodeGroud" />
    <Cat x={130} />
    <Sign x={-60} text="严禁磕碰" />
    <ExitDoor x={400}>
      <Retort line={'快来呀！\n天花板？不归我管'} />
    </ExitDoor>
    <node name="CC_nodeDoorHold" x={-384} y={GROUND_Y} {...GLASS} anchorY={0}>
      <RigidBody gravityScale={3} fixedRotation allowSleep={false} />
      <BoxCollider width={36} height={GLASS.height} offsetY={GLASS.height / 2} friction={1} />
      <LetHeroPass />
      <GameDragBody />
      <WithinReach />
      <GroundShadow />
      <GameBodyMsg3 msgId={GameMsgIds.map1} />
      <Retort line={['轻点，我是易碎品！', '谁压我都不怕，\n除了尖的']} />
      <LookingGlass />
    </node>
    <node name="CC_nodeDoorBad" active={false}>
      <node>
        <LookingGlass />
        <Picture path="2d/map538/glassCracks" y={-7} anchorY={0} scale={1.25} />
      </node>
      <Picture path="2d/map538/shards" y={-3} anchorY={0} active={false} />
    </node>
    <Ceiling />
    <node name="CC_nodeFire" active={false}>
      <FlipBook />
      <Picture path="2d/game/effect/spark" scale={2} />
      <Picture path="2d/game/effect/star" scale={1.3} />
    </node>
    <node name="CC_nodeDrop" active={false}>
      <Picture path="2d/map538/tip" y={-60} angle={20} />
    </node>
    <Hero x={-288} />
    <StillHolds />
  </MirrorLevel>
);
