import { ref } from '@/engine';
import { Lively } from '@/level/kit';
import { Drawing, Spot } from '@/stages/words/kit';
import { SentencePage, type Tile } from '@/stages/words/kit/sentence';

const TILES: Tile[][] = [
  [
    [8, '冰箱'],
    [1, '热'],
    [4, '把'],
  ],
  [
    [6, '搬'],
    [9, '冷', '', '冷？那才舒服呢！'],
    [3, '企鹅'],
    [5, '家'],
  ],
  [
    [2, '的'],
    [10, '烤箱'],
    [7, '进了'],
  ],
  [
    [11, '雪人', '', '他呀，昨天就化了'],
    [0, '怕'],
    [13, '出了'],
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
      <Drawing
        picture="2d/map5015/penguin"
        y={48}
        says={'热死了，\n哪儿凉快？'}
        by={ref('CC_nodeSpeaker')}
      >
        <Lively sway={4} period={0.5} />
      </Drawing>
      <Drawing name="CC_nodeSweat" picture="2d/game/effect/sweat" x={40} y={96}>
        <Lively bob={5} period={0.6} />
      </Drawing>
    </node>
    <Spot
      x={-190}
      y={12}
      width={150}
      height={280}
      says={'沙发、电视……\n都摆好啦'}
      by={ref('CC_nodeSpeaker')}
    />
    <node name="CC_nodeSofa" x={-196} y={-120} />
  </SentencePage>
);
