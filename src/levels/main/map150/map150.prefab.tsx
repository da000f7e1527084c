import { ref, ScreenFixed, Skeleton, Sprite } from '@/engine';
import {
  ActionButton,
  AnswersTry,
  CardView,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Plant,
  Prop,
  Retort,
  Sea,
  Sign,
  Title,
  Walls,
} from '@/level/kit';
import { LuckyWheel } from '@/sets/wheel';
import { OVERLAND, RIVER } from './layout';
import { SailsOn } from './map150.aside';
import { ElectricFan, FanPicture, Gust, Ship } from './pieces';

const WHEEL = -160;
const STALL = { x: 65, counter: GROUND_Y + 107 };
const MIDDLE = (RIVER.from + RIVER.to) / 2;

export const map150 = (
  <Level name="map150" place="farm" entry={false} cat={false} pits={false} open>
    <Title text="门在河的对岸！" x={20} y={232} fontSize={46}>
      <ScreenFixed />
    </Title>
    <Walls start={-510} end={RIVER.to + 330} />
    <Sea x={MIDDLE} y={RIVER.y}>
      <node name="CC_nodeAfloat" x={-MIDDLE} y={-RIVER.y}>
        <Sign look="signRight" x={455} y={RIVER.y - 6}>
          <Retort line={'我只管指路，\n不管过河'} />
        </Sign>
        <Prop picture="2d/game/fishing/reeds" x={RIVER.to - 30} y={RIVER.y - 20} />
        <node name="CC_nodeLang" active={false}>
          <Picture path="2d/map150/wave" anchorY={0.3}>
            <Lively bob={5} />
          </Picture>
        </node>
        <Ship />
      </node>
    </Sea>
    <Ground name="CC_nodeGroud" to={RIVER.from} />
    {/* Far enough for a boat that nothing stops. */}
    <Ground from={RIVER.to} to={RIVER.to + OVERLAND} />
    {/* The boat speeds past behind it. */}
    <node zIndex={50}>
      <Sign x={RIVER.to + 720} text="限速" />
    </node>
    {[1000, 1700, 2500, 3100].map((way) => (
      <Plant kind="tree" x={RIVER.to + way} />
    ))}
    <Plant kind="tree" x={RIVER.to + 300} />
    <ExitDoor x={RIVER.to + 160} />
    <Prop picture="2d/map150/stall" x={STALL.x}>
      <Retort line={'奖品要靠转盘，\n不能白拿'} by={ref('CC_nodeRole')} />
    </Prop>
    <node name="CC_nodeItems" x={STALL.x} y={STALL.counter}>
      <FanPicture name="CC_nodeFanItem" x={-38} scale={0.75} />
      <Picture name="CC_nodeShipItem" path="2d/map150/toyBoat" x={36} anchorY={0} />
    </node>
    <LuckyWheel x={WHEEL}>
      <Picture path="2d/map150/face">
        <AnswersTry />
        <Retort line={'用手拨？\n那是作弊！'} by={ref('CC_nodeRole')} />
      </Picture>
      <FanPicture x={-46} y={46} scale={0.44} />
      <FanPicture x={46} y={46} scale={0.44} />
      <node name="CC_nodeWheelBox" width={130} height={130} />
    </LuckyWheel>
    <node name="CC_nodeBoxSmoke" x={WHEEL - 246} y={60} active={false}>
      <Skeleton path="skeleton/smoke" animation="idle" />
    </node>
    <node name="CC_nodeBoxAni" x={WHEEL - 246} y={66} anchorY={0} scale={0} active={false}>
      <Sprite path="2d/game/common/spring" />
      <Lively sway={10} period={0.5} />
    </node>
    <node name="CC_nodeWind" active={false}>
      <Gust x={20} y={150} />
      <Gust x={60} y={10} />
      <Gust x={190} y={70} />
    </node>
    <ElectricFan />
    <Picture name="CC_nodeFanLeaf" path="2d/map150/blade" active={false} />
    <ActionButton icon="2d/map150/iconSail" text="开船" />
    <Hero x={-465} />
    <SailsOn />
    <CardView above={52} width={760} />
  </Level>
);
