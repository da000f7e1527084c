import { color, Sprite } from '@/engine';
import { AnswersTry, ExitDoor, Ground, Picture, Plant, Prop, Retort, Sea } from '@/level/kit';
import { Geyser } from '@/sets/geyser';
import { Hint, LineStage, type Point, Reef, Walker } from '@/stages/line/kit';
import { Bather } from './map3033.aside';

const LEFT = -300;
const RIGHT = 140;
const WIDTH = 180;
/** Heights: of the boards while they lie still, and of the bank. */
const REST = -198;
const BANK = REST + 194;

/** What lies across the way between the two marks, counted from the middle of the board, stops the spring. */
const Spring = ({ number, x, marks }: { number: number; x: number; marks: [Point, Point] }) => (
  <>
    <Geyser number={number} x={x} y={REST} lift={100} width={WIDTH} />
    {marks.map(([dx, dy], i) => (
      <node name={`CC_nodeFountainCheckPos${number}${i + 1}`} x={x + dx} y={REST + dy} />
    ))}
  </>
);

export const map3033 = (
  <LineStage name="map3033" title="间歇泉" place="morning" cat={[450, BANK]}>
    <Sea y={REST - 40} still sharks={[-100]} />
    <Picture path="2d/map3033/mains" x={(LEFT + RIGHT) / 2} y={REST - 22} anchorY={1}>
      <node y={-48} width={RIGHT - LEFT} height={60}>
        <AnswersTry />
        <Retort line={['锈死了，拧不动~', '一根管子喷两头，\n哪头都喷不高！']} />
      </node>
    </Picture>
    <Spring
      number={1}
      x={LEFT}
      marks={[
        [0, 230],
        [0, 30],
      ]}
    />
    <Spring
      number={2}
      x={RIGHT}
      marks={[
        [0, 230],
        [0, -10],
      ]}
    />
    <Reef x={-465} y={REST - 10} width={70} />
    {/* It stands in front of the sea, so that its foot is seen in tall frames. */}
    <node x={-464} y={-398} width={144} height={130} anchorY={1} color={color('#929cb0')}>
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
    <Prop name="CC_nodeBather" picture="2d/map3033/bather" x={-458} y={REST - 10}>
      <Retort line={['别看，我泡澡呢！', '这热水，两家共用~']} />
      <Bather />
    </Prop>
    <Ground name="CC_nodeGroud" from={RIGHT + WIDTH / 2} y={BANK} depth={500} />
    <Plant kind="fir" x={470} y={BANK} />
    <ExitDoor x={350} y={BANK}>
      <Retort line={['没锁，上来就行~', '楼上水压低，\n怪楼下泡澡的！']} />
    </ExitDoor>
    <Walker x={RIGHT - 30} y={REST} />
    <Hint
      first={[
        [LEFT - 60, -62],
        [LEFT + 60, -62],
        [LEFT + 60, 28],
        [LEFT - 60, 28],
        [LEFT - 60, -52],
      ]}
    />
  </LineStage>
);
