import { ref } from '@/engine';
import {
  ActionButton,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { BallShelf, Furniture } from '@/level/kit/rooms';
import { Tank } from './Tank';

const BALL = { x: -200, y: 135 };
const DESK_X = 70;
const BED_X = 395;

const Computer = () => (
  <>
    <Prop name="CC_nodeFurniture" picture="2d/map136/desk" x={DESK_X}>
      <Retort line="不开声音还有什么意思" by={ref('CC_nodeRole')} />
      <Picture name="on" path="2d/map136/screenOff" y={152} />
    </Prop>
    <Picture
      name="CC_nodeQiaoMen"
      path="2d/map136/noise"
      x={DESK_X}
      y={GROUND_Y + 130}
      active={false}
    >
      <Lively breathe={0.08} period={0.25} />
    </Picture>
    <Prop name="CC_nodeChair" picture="2d/map136/stool" x={DESK_X} />
  </>
);

/** She sleeps with her head at the wall. */
const Sleeper = () => (
  <node name="CC_nodeBed" x={BED_X} y={GROUND_Y}>
    <node scaleX={-1}>
      <Furniture kind="bed" y={0} />
    </node>
    <Figure name="CC_nodeGirlRole" who="girl" x={38} y={50} animation="sleep" facesLeft>
      <Retort line="嘘，别吵醒她" by={ref('CC_nodeRole')} />
    </Figure>
    <Picture name="CC_nodeBeiZi" path="2d/game/bed/quilt" x={-32} y={22} anchorY={0} scaleX={-1} />
  </node>
);

export const map136 = (
  <Level name="map136" place="bedroom" mirrored entry={false} cat={false}>
    <Title text="安心玩游戏" x={80} y={190} />
    <Ground />
    <Picture path="2d/map136/rug" x={-95} y={GROUND_Y + 2} />
    <Tank x={-320} />
    <Computer />
    <Sleeper />
    <Picture name="CC_nodeBangQiu" path="2d/game/room/baseball" {...BALL} />
    <BallShelf {...BALL} />
    <Hero x={215} />
    <ActionButton name="CC_buttonHuDong" icon="2d/map136/iconPlay" text="开玩" />
    <ActionButton name="CC_buttonPut" text="放下" />
    <LastWord
      line={'其实我是来\n找你双打的……'}
      by={ref('CC_nodeGirlRole')}
      how={{ at: { x: -36, y: 50 }, toThe: 'right' }}
    />
    <CardView at={ref('CC_nodeBed')} above={120} />
  </Level>
);
