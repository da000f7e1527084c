import { ref } from '@/engine';
import { Figure, Lively, Retort } from '@/level/kit';
import { Drawing } from '@/stages/words/kit';
import { SentencePage, type Tile } from '@/stages/words/kit/sentence';

const TILES: Tile[][] = [
  [
    [3, '瓜', '', '傻瓜？你说谁！'],
    [1, '不', '不'],
    [4, '桃', '', '“桃”？想逃？'],
  ],
  [
    [7, '活', '活'],
    [5, '柿', '', '心想“柿”成？'],
    [0, '莓', '没'],
    [2, '了', '了'],
  ],
  [
    [8, '蒜', '', '“蒜”了？哼！'],
    [6, '你', '你'],
    [9, '葱', '', '你可真“葱”明'],
  ],
];

export const map5010 = (
  <SentencePage
    name="map5010"
    title="说一句情话"
    picture="2d/map5010/scene"
    tiles={TILES}
    squares={5}
  >
    <Figure name="CC_nodeRole" who="quibbet" x={-320} y={-128} scale={1.4} />
    <Drawing
      picture="2d/map5010/strawberry"
      x={-252}
      y={-78}
      scale={1.3}
      says={'没房没车，\n莓倒有一颗'}
      by={ref('CC_nodeRole')}
    >
      <Lively sway={8} />
    </Drawing>
    <Figure name="CC_nodeSpeaker" who="girl" x={-160} y={-128} scale={1.4} facesLeft>
      <Retort line={'就一颗草莓？\n倒是说话呀~'} />
    </Figure>
    <node name="CC_nodeHearts" x={-240} y={-10} active={false}>
      {[-1, 0, 1].map((side) => (
        <Drawing picture="2d/game/effect/heart" x={side * 44 - 30} y={side ? 10 : 34}>
          <Lively bob={6} period={0.8} />
        </Drawing>
      ))}
    </node>
  </SentencePage>
);
