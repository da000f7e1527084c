import { ref, Skeleton } from '@/engine';
import { Figure, Prop, Retort } from '@/level/kit';
import {
  Drawing,
  FirstWord,
  Picture,
  Spot,
  Square,
  Strokes,
  Word,
  WordPage,
} from '@/stages/words/kit';
import { ForeverComesDown } from './map5005.aside';

/** The middle of each character. */
const JING = { x: 18.49, y: -92 };
const PEN = { x: 310, y: -96 };
const YONG = { x: 18, y: 104 };
const YUAN = { x: YONG.x + 150, y: YONG.y };
/**
 * The strokes of 永, and last 永 itself, from its middle. They are wider than their ink, so that the head of 水 is
 * target enough.
 */
const PARTS = [
  { part: 'Shui', picture: 'shui', x: -1, y: -12, width: 118, height: 102, active: false },
  { part: 'Yong1', picture: 'yongBar', x: -16, y: 30, width: 80, height: 60, opacity: 0 },
  { part: 'Yong2', picture: 'yongDot', x: -7, y: 51, width: 90, height: 80, opacity: 0 },
  { part: 'Yong', picture: 'yong', x: -1, y: 0, width: 118, height: 125, active: false },
];
/** The lever turns where it crosses the well's lower bar: so far below its middle. */
const PIVOT = 24;
const LEVER = { x: JING.x - 36, y: JING.y + 9 };

const YongYuan = () => (
  <node name="yongYuan">
    <Square {...YONG} size={144} />
    <Square {...YUAN} size={144} />
    <Word text="远" {...YUAN} size={140}>
      <Retort line="“远”前面还缺个字" by={ref('CC_nodeRole')} />
    </Word>
    {PARTS.map(({ part, picture, x, y, ...look }) => (
      <Strokes
        name={`CC_nodeWord${part}`}
        picture={`2d/map5005/${picture}`}
        x={YONG.x + x}
        y={YONG.y + y}
        {...look}
      />
    ))}
  </node>
);

export const map5005 = (
  <WordPage name="map5005" title="找到最远的东西">
    <Picture path="2d/map5005/scene" />
    <Prop picture="2d/map5005/bucket" x={168} y={-238} retort={'我是空的，\n水在井里'} />
    <Spot x={-280} y={20} width={230} height={100} says={'我？翻个身就到了！'} />
    <Figure name="CC_nodeRole" who="quibbet" x={-200} y={-214} scale={1.2}>
      <Retort line={'我算哪门子远？\n我就在这儿！'} />
      <FirstWord line="走了好远，先喝口水" />
    </Figure>
    <node name="CC_nodeSpinePen" x={JING.x} y={-172}>
      <Skeleton path="skeleton/wellSpring" animation="idle" />
    </node>
    <YongYuan />
    <node name="CC_nodeWordJin1Target" x={LEVER.x} y={LEVER.y - PIVOT} width={70} height={110}>
      <Drawing name="CC_nodeLeverGap" picture="2d/map5005/leverGap" y={PIVOT} />
    </node>
    <Strokes picture="2d/map5005/jing" x={JING.x - 2} y={JING.y - 1} width={166} height={170} />
    <Strokes
      name="CC_nodeWordPen"
      picture="2d/map5005/pen"
      x={PEN.x - 2}
      y={PEN.y}
      width={166}
      height={166}
      active={false}
    />
    <node
      name="CC_nodeWordJin1"
      x={-370}
      y={-196}
      angle={62}
      width={64}
      height={160}
      anchorY={0.35}
    >
      <Drawing picture="2d/map5005/lever" y={PIVOT} />
    </node>
    <Strokes
      name="CC_nodeWordJin2"
      picture="2d/map5005/lid"
      x={JING.x - 2}
      y={JING.y + 49}
      width={138}
      height={50}
    >
      <Drawing picture="2d/map5005/arrows" x={24} scale={0.7} angle={-2} />
    </Strokes>
    <Strokes
      name="CC_nodeWordPen1"
      picture="2d/map5005/penDot"
      x={PEN.x + 46}
      y={PEN.y - 59}
      width={70}
      height={66}
      active={false}
    />
    <node name="card" x={168} y={-67} width={800} />
    <ForeverComesDown />
  </WordPage>
);
