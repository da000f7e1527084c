import { color, Label, ref, ScreenFixed, Sprite } from '@/engine';
import {
  ActionButton,
  AnswersTry,
  CameraFollow,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Title,
  Walls,
} from '@/level/kit';
import { Countdown } from './Countdown';
import {
  DisplayCase,
  Gleam,
  Hedge,
  Locker,
  Reward,
  Steam,
  Table,
  Treasure,
  Walker,
  WantedPoster,
} from './exhibits';
import { ROOF } from './heist';
import { SmallTalk } from './map135.aside';

const Clock = () => (
  <node name="clock" y={236}>
    <ScreenFixed />
    <Sprite path="2d/map135/clock" />
    <AnswersTry />
    <node name="CC_labelTimer" x={6} scale={0.8} color={color('#ffe08a')}>
      <Label fontSize={54} />
      <Countdown />
    </node>
    <node x={60} y={-3}>
      <Label text="秒" fontSize={26} />
    </node>
  </node>
);

/** Behind the exhibits, which it would only dim. */
const Lighting = () => (
  <>
    <node name="CC_nodeBg" width={4000} height={1600} color={color('#120c24')} opacity={0}>
      <Sprite path="2d/ui/common/singleColor" />
    </node>
    <Picture name="CC_nodeLinght" path="2d/map135/beam" y={GROUND_Y + 730} anchorY={1} scale={0} />
  </>
);

const Thief = () => (
  <>
    <node name="CC_nodeShenZi" y={ROOF} width={8} height={640} anchorY={0}>
      <Sprite path="2d/game/common/rope" type="tiled" />
    </node>
    <Figure name="CC_nodeMonster" who="thief" y={ROOF} animation="onRope" />
    <node name="CC_nodeLayout" />
  </>
);

export const map135 = (
  <Level name="map135" place="museum" scrolls open entry={false}>
    <Walls start={-512} end={950} />
    <node name="CC_nodeFollow">
      <CameraFollow max={450} />
    </node>
    <Ground to={1500} />
    <WantedPoster x={-425} y={95} />
    <Title text="阻止钻石大盗">
      <ScreenFixed />
    </Title>
    <Lighting />
    <Table name="CC_nodeCanZhuo" x={-415} picture="diningTable">
      <Steam name="CC_nodeYan1" x={-47} />
      <Steam name="CC_nodeYan2" x={48} />
      <Treasure name="CC_nodeShenDeng" picture="lamp">
        <Gleam name="CC_nodeFlash" size={190} active={false} />
      </Treasure>
    </Table>
    <Hedge name="CC_nodeLvHuaDai" x={-245} />
    <Table name="CC_nodeGongZuoTai" x={10} picture="workbench">
      <Treasure name="CC_nodeZhuanShi" picture="diamond">
        <Gleam size={110} />
      </Treasure>
    </Table>
    <DisplayCase name="CC_nodeZhanGui1" x={180} number={1} meantFor="diamond" />
    <DisplayCase name="CC_nodeZhanGui2" x={330} number={2} meantFor="shield" />
    <Table name="CC_nodeZhaWuZhuo" x={520} picture="sundries">
      <Treasure name="CC_nodeHuaPing" picture="vase" />
    </Table>
    <Locker name="CC_nodeBaoXianXiang" x={710} open="safeOpen" shut="safeShut" />
    <Locker name="CC_nodeLaJiTong" x={870} open="binOpen" shut="binShut" />
    <Walker name="CC_nodeBaoAn" x={-70} who="guard" says="有我在，放心！" />
    <Walker name="CC_nodeGou" x={455} who="dog" says="汪！" />
    <Hero x={-130} />
    <Reward name="CC_nodeReward" spread={44} active={false} />
    <Clock />
    <Thief />
    <ActionButton text="拿起" />
    <SmallTalk />
    <LastWord
      line={'蹲半天展柜，\n就值三根骨头？'}
      by={ref('CC_nodeGou')}
      how={{ toThe: 'left' }}
    />
    <CardView at={ref('CC_nodeReward')} />
  </Level>
);
