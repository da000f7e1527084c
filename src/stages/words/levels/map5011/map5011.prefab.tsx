import { ref, Skeleton } from '@/engine';
import { Figure, Lively, Retort } from '@/level/kit';
import { Drawing, Word } from '@/stages/words/kit';
import { SentencePage, type Tile } from '@/stages/words/kit/sentence';

const TILES: Tile[][] = [
  [
    [1, '内'],
    [10, '高'],
    [2, '披'],
    [6, '实'],
  ],
  [
    [3, '红'],
    [5, '其'],
    [4, '裤', '', '这个大家都看见了'],
  ],
  [
    [8, '恐'],
    [7, '风'],
    [9, '飞', '', '飞？别、别提飞！'],
    [11, '龙'],
  ],
];

/** He shakes, on a stool that would do for a child. */
const Hero = () => (
  <node name="CC_nodeSpeaker" x={-286} y={-92} scale={1.5} width={70} height={88} anchorY={0}>
    <Drawing picture="2d/map5011/cape" x={-26} y={34} scale={0.72} />
    <Figure who="customer" y={0} animation="suojiang">
      <Retort line="别、别晃凳子！" by={ref('CC_nodeSpeaker')} />
    </Figure>
    <Drawing picture="2d/map5011/suit" y={18} scale={0.85} />
    <node y={70}>
      <Skeleton path="skeleton/marks" animation="dahan" />
    </node>
    <Lively sway={1.6} period={0.14} />
  </node>
);

export const map5011 = (
  <SentencePage
    name="map5011"
    title="超人的秘密"
    picture="2d/map5011/scene"
    tiles={TILES}
    squares={4}
    lead="超人他"
  >
    <Word text="20厘米" x={-128} y={-112} size={28} ink="#e4432e" />
    <Hero />
  </SentencePage>
);
