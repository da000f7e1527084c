import { ref, Sprite } from '@/engine';
import {
  AnswersTry,
  CardView,
  Cat,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Plant,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { Geyser } from '@/sets/geyser';
import { ColdShower } from './map068.aside';

/** A jump from a low eruption falls short of it. */
const CLIFF = { x: 170, y: 160 };
/** Pixels from a mouth to just above its board, after a low eruption. */
const JET = 170;
const SPRINGS = [-130, 90];

/** What escapes to either side of a mouth that is held shut. */
const Squirts = () => (
  <node name="squirts" y={6} active={false}>
    {[-1, 1].map((side) => (
      <node x={side * 42} scaleX={side}>
        <Picture path="2d/map068/squirt" anchorX={0} anchorY={0}>
          <Lively breathe={0.16} period={0.22} />
        </Picture>
      </node>
    ))}
  </node>
);

export const map068 = (
  <Level name="map068" place="morning" entry={false} cat={false}>
    <CardView above={42} />
    <Title text="间歇泉" x={-130} y={180} />
    <Prop picture="rock" x={-450} />
    <Cat x={-450} y={GROUND_Y + 56} />
    <Plant kind="fir" x={-290} />
    <Ground to={CLIFF.x + 20} />
    <Ground from={CLIFF.x} y={CLIFF.y} depth={680} />
    <node x={(SPRINGS[0] + SPRINGS[1]) / 2} y={GROUND_Y - 6} anchorY={1}>
      <Sprite path="2d/map068/channel" />
      <AnswersTry />
    </node>
    {SPRINGS.map((x, i) => (
      <Geyser number={i + 1} x={x}>
        <Picture name="vent" path="2d/map068/vent" y={22} anchorY={1} />
        <Squirts />
        {/* Jet and board are held down as well as the mouth. */}
        <node name="jet" width={130} height={JET} anchorY={0} />
      </Geyser>
    ))}
    <ExitDoor x={238} y={CLIFF.y}>
      <Retort line={'俩喷泉抢一口水，\n能喷多高？'} />
    </ExitDoor>
    <LastWord line={'喷泉当电梯，\n就是有点湿！'} by={ref('CC_nodeRole')} how={{ below: true }} />
    <ColdShower />
    <Hero x={-370} y={380} aniNode={ref('CC_nodeRole')} />
  </Level>
);
