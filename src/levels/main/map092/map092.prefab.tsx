import { ref } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  CardView,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  OnBone,
  Picture,
  Prop,
  Title,
  TopWall,
  Trigger,
} from '@/level/kit';
import { TimingBar } from '@/level/kit/timing';
import { Audience } from '@/sets/audience';
import { Basket, HOOP, PERCH, SPOT } from './court';
import { Scoreboard } from './Scoreboard';

const RACK = -335;
/** Height of the front row of seats. */
const STANDS = -52;

export const map092 = (
  <Level name="map092" place="gym">
    <Scoreboard x={150} y={125} />
    <Audience at={[-130, -70, -10, 50, 110, 170]} y={STANDS} scale={0.55} watches={HOOP} />
    <Title text="超级大盖帽" x={-115} y={205} />
    <TopWall />
    <Prop picture="2d/map092/tower" x={PERCH.x} retort={'排队排队，\n一个一个盖'} />
    <node name="CC_nodeBallParent" />
    <Basket />
    <Prop picture="2d/map092/foot" x={HOOP + 89} />
    <Ground />
    <Picture path="2d/map092/spot" x={SPOT} y={GROUND_Y - 6} />
    <Trigger name="spot" x={SPOT} width={20} height={700} />
    <node name="CC_nodeMonsterParent" />
    <Prop name="rack" picture="2d/map092/rack" x={RACK} />
    <Trigger x={RACK} y={GROUND_Y} width={40} msgId={GameMsgIds.map2} />
    <Hero x={-420} />
    <Picture name="CC_nodeBallProp" path="2d/map092/ball" opacity={0}>
      <OnBone bone="lanqiu_toulan" of={ref('CC_nodeRole')} />
    </Picture>
    <TimingBar x={SPOT - 85} y={85} zone={72} />
    <ActionButton name="CC_buttonShoot" icon="2d/map092/ball" text="投篮" replacesJump />
    <CardView at={ref('CC_nodeLanBan')} above={190} width={800} />
  </Level>
);
