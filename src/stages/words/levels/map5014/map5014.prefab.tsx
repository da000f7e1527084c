import { ref } from '@/engine';
import { Lively } from '@/level/kit';
import { Drawing, Word } from '@/stages/words/kit';
import { SentencePage, type Tile } from '@/stages/words/kit/sentence';
import { SpeedTrap } from './map5014.aside';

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
    [11, '小兔子', '', '兔子？早被甩没影了'],
    [0, '龟壳'],
    [10, '重'],
  ],
];

export const map5014 = (
  <SentencePage
    name="map5014"
    title="拼出正确的句子"
    picture="2d/map5014/scene"
    tiles={TILES}
    squares={13}
    tileScale={0.7}
  >
    <Word text="0.1" x={-86} y={86} width={72} height={72} size={28} />
    <node x={-250} y={-122}>
      <Drawing
        picture="2d/map5014/turtle"
        y={92}
        says="坐稳，还能再快点！"
        by={ref('tortoiseHead')}
      />
      <node name="tortoiseHead" x={90} y={60} width={44} height={50} />
      <node name="CC_nodeSpeaker" x={-22} y={112} width={110} height={100} anchorY={0}>
        <Drawing
          picture="2d/map5014/snail"
          y={46}
          says={'抓紧……\n要飞出去了……'}
          by={ref('CC_nodeSpeaker')}
        />
        <Lively sway={7} period={1.1} />
      </node>
      <Lively bob={2} sway={1} period={0.6} />
    </node>
    <SpeedTrap />
  </SentencePage>
);
