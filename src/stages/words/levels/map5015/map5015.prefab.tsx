import { Lively } from '@/level/kit';
import { Drawing } from '@/stages/words/kit';
import { SentencePage, type Tile } from '@/stages/words/kit/sentence';

const TILES: Tile[][] = [
  [
    [8, '冰箱'],
    [1, '热'],
    [4, '把家'],
  ],
  [
    [6, '进'],
    [9, '冷'],
    [3, '企鹅'],
    [7, '了'],
  ],
  [
    [2, '的'],
    [10, '烤箱'],
    [0, '怕'],
  ],
  [
    [11, '雪人'],
    [5, '搬'],
    [13, '出'],
  ],
];

export const map5015 = (
  <SentencePage
    name="map5015"
    title="拼出正确的句子"
    picture="2d/map5015/scene"
    tiles={TILES}
    squares={12}
    tileScale={0.7}
  >
    <node name="CC_nodeSpeaker" x={-316} y={-136} width={80} height={104} anchorY={0}>
      <Drawing picture="2d/map5015/penguin" y={48}>
        <Lively sway={4} period={0.5} />
      </Drawing>
      <Drawing name="CC_nodeSweat" picture="2d/game/effect/sweat" x={40} y={96}>
        <Lively bob={5} period={0.6} />
      </Drawing>
    </node>
    <node name="CC_nodeSofa" x={-196} y={-120} />
  </SentencePage>
);
