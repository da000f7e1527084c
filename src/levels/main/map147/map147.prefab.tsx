import { BoxCollider, CircleCollider, RigidBody, ref, Skeleton } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  Area,
  CardView,
  Figure,
  FromAbove,
  GROUND_Y,
  Ground,
  GroundShadow,
  Hero,
  LetHeroPass,
  Level,
  Lively,
  Picture,
  Prop,
  RattlesAtHero,
  Retort,
  Title,
} from '@/level/kit';
import { FAT_RADIUS, FatHero } from '@/sets/feast';
import { Heart } from '@/sets/girlfriend';
import { Spring } from '@/sets/sky';
import { Waiting } from './map147.aside';
import { Rolling } from './Rolling';
import { Seesaw } from './Seesaw';

const DESK_X = -190;

const Chair = ({ name, side }: { name: string; side: number }) => (
  <Area name={name} x={DESK_X + side * 168} width={90} height={50}>
    <Picture path="2d/game/room/chair" y={-3} anchorY={0} scaleX={-side}>
      <AnswersTry />
    </Picture>
  </Area>
);

const Moon = () => (
  <node name="CC_nodeMoon" x={205} y={160}>
    <Picture path="2d/game/moon/fullMoon">
      <AnswersTry />
      <Retort line="别推月亮，我晕！" by={ref('CC_nodeGirl')} />
    </Picture>
    {/* Just too high for a jump from the ground. */}
    <RigidBody type="kinematic" />
    <BoxCollider width={150} height={110} offsetY={22} sensor />
    <GameBodyMsg msgId={GameMsgIds.map3} />
    <Picture path="2d/game/bg/cloud1" y={-70} scaleX={1.3} scaleY={0.8}>
      <AnswersTry />
    </Picture>
    <Figure name="CC_nodeGirl" who="girl" x={36} y={-58} facesLeft />
    <Heart y={52} active={false}>
      <Lively breathe={0.15} period={0.6} />
    </Heart>
  </node>
);

export const map147 = (
  <Level name="map147" place="starlit" entry={false} cat={false}>
    <Title text="和小花在月亮相遇" x={-120} y={200} fontSize={46} />
    <Ground />
    <Moon />
    <Chair name="CC_nodeChair1" side={-1} />
    <Chair name="CC_nodeChair2" side={1} />
    <Prop picture="2d/map147/trestle" x={DESK_X} />
    <node
      name="CC_nodeZuoMian"
      x={DESK_X}
      y={GROUND_Y + 74}
      width={260}
      height={16}
      anchorY={1}
      group={NodeGroup.platform}
    >
      <Picture path="2d/map147/board" y={-5.5}>
        <AnswersTry />
        <Retort line="桌面没钉牢……" by={ref('CC_nodeRole')} />
      </Picture>
      {[-1, 1].map((side, i) => (
        <node name={`CC_nodeCake${i + 1}`} x={side * 78} y={2} width={72} height={60} anchorY={0}>
          <Picture path="2d/map147/moonCake" anchorY={0} />
        </node>
      ))}
      <RigidBody type="kinematic" />
      <BoxCollider friction={2} />
      <FromAbove tolerance={36} />
      <Seesaw door={ref('CC_nodeDoor')} />
    </node>
    <Spring x={90} msgId={GameMsgIds.map3} />
    <node name="CC_nodeDoor" x={420} y={GROUND_Y} width={104} height={138} anchorY={0}>
      <RigidBody gravityScale={2} fixedRotation allowSleep={false} />
      <BoxCollider width={70} height={130} offsetY={65} friction={1} />
      <LetHeroPass />
      <RattlesAtHero />
      <Retort line={'打不开……\n没钉牢，可真沉！'} by={ref('CC_nodeRole')} />
      <GroundShadow />
      <Skeleton path="skeleton/men" animation="idle" />
    </node>
    <Hero x={-450} />
    <FatHero>
      <RigidBody />
      <CircleCollider radius={FAT_RADIUS} friction={0} />
      <Rolling />
      <GameBodyMsg3 msgId={GameMsgIds.map4} />
    </FatHero>
    <node name="CC_nodeXueDiSpine" y={GROUND_Y} active={false}>
      <Skeleton path="skeleton/impact" animation="zadi" loop={false} />
    </node>
    <ActionButton text="吃月饼" />
    <Waiting />
    {/* The two on the moon, and what she says under it. */}
    <CardView above={0} width={760} />
  </Level>
);
