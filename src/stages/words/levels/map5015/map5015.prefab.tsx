import { ref } from '@/engine';
import { Lively } from '@/level/kit';
import { Drawing, Spot } from '@/stages/words/kit';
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
    <node name="CC_nodeSnowman" x={-396} y={-148} anchorY={0} active={false}>
      <Drawing picture="2d/game/ice/snowman" anchorY={0} />
    </node>
    <Spot
      x={-400}
      y={102}
      width={116}
      height={106}
      says="外面四十度！"
      by={ref('CC_nodeSpeaker')}
    />
    <Spot
      x={-190}
      y={12}
      width={150}
      height={280}
      says={['沙发、电视……\n都摆好啦', '啊，真凉快！\n住这儿多好']}
      by={ref('CC_nodeSpeaker')}
    />
    <node name="CC_nodeSofa" x={-196} y={-120} />
  </SentencePage>
);
