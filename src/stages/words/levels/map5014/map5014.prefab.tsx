import { color, Mask, ref, Sprite } from '@/engine';
import { Lively, Retort } from '@/level/kit';
import { edges } from '@/shell/kit/pieces';
import { Drawing, Spot, Word } from '@/stages/words/kit';
import { SentencePage, type Tile } from '@/stages/words/kit/sentence';

const TILES: Tile[][] = [
  [
    [56, '居然嫌'],
    [3, '慢'],
    [12, '上的'],
  ],
  [
    [78, '乌龟'],
    [14, '小蜗牛'],
    [9, '快'],
  ],
  [
    [11, '小兔子'],
    [0, '龟壳'],
    [10, '重'],
  ],
];

/** What the speed camera has seen. */
const Ticket = () => (
  <node name="CC_nodeTicket" x={-88} y={-54} angle={7} active={false}>
    <node width={164} height={142}>
      <Sprite path="2d/game/words/mount" type="sliced" insets={edges(20)} />
    </node>
    <node y={14} width={140} height={92} color={color('#a9def7')}>
      <Sprite path="2d/ui/common/singleColor" />
    </node>
    <Drawing picture="2d/map5014/turtle" y={2} scale={0.4} />
    <Drawing picture="2d/map5014/snail" x={-9} y={29} scale={0.44} />
    <Word text="超速 0.2！" y={-46} size={25} ink="#e4432e" />
  </node>
);

export const map5014 = (
  <SentencePage
    name="map5014"
    title="拼出正确的句子"
    picture="2d/map5014/scene"
    tiles={TILES}
    squares={13}
    tileScale={0.7}
  >
    <Spot x={-386} y={134} width={92} height={50} says={'别看我，\n我可没超速！'} />
    <Spot x={-432} y={2} width={76} height={106} says={'蜗牛非说\n我在往后飞……'} />
    <Word text="0.1" x={-86} y={86} width={72} height={72} size={28}>
      <Retort line={'限速0.1，\n蚂蚁都嫌慢'} />
    </Word>
    <Drawing picture="2d/map5014/speedCamera" x={-88} y={22} says={'我盯着呢，\n谁快拍谁！'} />
    <node x={-250} y={-122}>
      <Drawing
        picture="2d/map5014/turtle"
        y={92}
        says="坐稳，还能再快点！"
        by={ref('tortoiseHead')}
      />
      <node name="tortoiseHead" x={90} y={60} width={44} height={50} />
      <node name="CC_nodeSpeaker" x={-22} y={112} width={110} height={100} anchorY={0}>
        <Drawing picture="2d/map5014/snail" y={46} />
        <Lively sway={7} period={1.1} />
      </node>
      <Lively bob={2} sway={1} period={0.6} />
    </node>
    <Ticket />
    <node x={-256} y={12} width={440} height={340}>
      <Mask />
      <node name="CC_nodePatrol" x={-300} y={-78} active={false}>
        <Drawing picture="2d/map5014/patrol" scale={1.2} />
      </node>
    </node>
    <node name="CC_nodeCard" x={-130} />
    <node name="CC_nodeFlash" x={-256} y={12} width={440} height={340} opacity={0}>
      <Sprite path="2d/ui/common/singleColor" />
    </node>
  </SentencePage>
);
