import { ref } from '@/engine';
import { Lively } from '@/level/kit';
import { Drawing } from '@/stages/words/kit';
import { SentencePage, type Tile } from '@/stages/words/kit/sentence';

const TILES: Tile[][] = [
  [
    [4, '包', '包'],
    [2, '烫'],
    [13, '脚', '角'],
  ],
  [
    [5, '黄'],
    [6, '腰'],
    [3, '面', '面'],
    [7, '手', '', '手没事，疼的是脚'],
  ],
  [
    [8, '撞'],
    [10, '扭', '牛'],
    [9, '油'],
  ],
];

export const map5012 = (
  <SentencePage
    name="map5012"
    title="受伤的面包"
    picture="2d/map5012/scene"
    tiles={TILES}
    squares={4}
    lead="它成了"
  >
    <node name="CC_nodeSpeaker" x={-226} y={-128} width={130} height={190} anchorY={0}>
      <Drawing
        name="scr"
        picture="2d/map5012/bread"
        y={96}
        says="哎哟，我的脚！"
        by={ref('CC_nodeSpeaker')}
      >
        <Lively sway={2} period={0.7} />
      </Drawing>
      <Drawing name="tar" picture="2d/map5012/croissant" y={96} active={false} />
    </node>
  </SentencePage>
);
