import { Lively } from '@/level/kit';
import { Drawing, Word } from '@/stages/words/kit';
import { SentencePage, type Tile } from '@/stages/words/kit/sentence';

const TILES: Tile[][] = [
  [
    [5, '居然'],
    [2, '的'],
    [3, '冠军'],
  ],
  [
    [8, '想'],
    [14, '小蜗牛'],
    [7, '得'],
  ],
  [
    [10, '跑'],
    [9, '吐'],
    [0, '龟壳'],
    [11, '慢'],
  ],
  [
    [1, '上'],
    [13, '胡萝卜'],
    [6, '晕'],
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
    <Word text="0.1" x={-86} y={86} size={28} />
    <node x={-250} y={-122}>
      <Drawing picture="2d/map5014/turtle" y={92} />
      <node name="CC_nodeSpeaker" x={-22} y={112} width={110} height={100} anchorY={0}>
        <Drawing picture="2d/map5014/snail" y={46} />
        <Lively sway={7} period={1.1} />
      </node>
      <Lively bob={2} sway={1} period={0.6} />
    </node>
  </SentencePage>
);
