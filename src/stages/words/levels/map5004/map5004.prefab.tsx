import { Mask, ref } from '@/engine';
import { LastWord, Retort } from '@/level/kit';
import { Crops, Drawing, Gap, Picture, Spot, Strokes, Word, WordPage } from '@/stages/words/kit';
import { Uncovered } from './Uncovered';

/** The middle of each character that comes apart. */
const GANG = { x: 50, y: -12 };
const CUN = { x: 255, y: 2 };
const ZHUANG = { x: 395, y: 2 };
const HUANG = { x: -150, y: -190 };
const TIAN = { x: -10, y: -190 };
const MOTTO_Y = 124;

/** Name, picture, the character it is a part of, its place in that, and its size. Small ones lie on top. */
const PARTS = [
  ['Gang2', 'gangFrame', GANG, -2, 0, 140, 143],
  ['Zhuang2', 'zhuangRest', ZHUANG, -2, -15, 124, 103],
  ['Huang2', 'huangRest', HUANG, -1, -13, 114, 94],
  ['Mu', 'mu', CUN, -36, 0, 72, 128],
  ['Cun', 'cun', CUN, 33, 0, 72, 128],
  ['Gang1', 'gangCross', GANG, -2, -3, 72, 72],
  ['Huang1', 'huangTop', HUANG, -3, 40, 103, 50],
  ['Zhuang1', 'zhuangTop', ZHUANG, 5, 47, 116, 60],
  ['Kou1', 'kou', TIAN, -25, 23, 54, 50],
  ['Kou2', 'kou', TIAN, 25, 23, 54, 50],
  ['Kou3', 'kou', TIAN, -25, -23, 54, 50],
  ['Kou4', 'kou', TIAN, 25, -23, 54, 50],
] as const;

/** Each mask's edge is the front of its water. */
const Water = () => (
  <>
    <node x={-344} y={-395}>
      <node name="CC_mask2" y={455} width={80} height={200} anchorY={0}>
        <Mask />
        <Drawing picture="2d/map5004/fall" anchorY={1}>
          <Uncovered at={{ x: 0, y: 455 }} />
        </Drawing>
      </node>
    </node>
    <node x={66} y={-107}>
      <node name="CC_mask1" x={-465} width={700} height={60} anchorX={1}>
        <Mask />
        <Drawing picture="2d/map5004/river" anchorX={0}>
          <Uncovered at={{ x: -465, y: 0 }} />
        </Drawing>
      </node>
    </node>
  </>
);

const Flowers = ({ name, picture, active }: { name: string; picture: string; active: boolean }) => (
  <node name={name} y={-200} active={active}>
    {[-430, 300].map((x) => (
      <Drawing
        picture={`2d/map5004/${picture}`}
        x={x}
        says={active ? '渴……\n水要从高处来' : '咕嘟咕嘟'}
      />
    ))}
  </node>
);

export const map5004 = (
  <WordPage name="map5004" title="如何拯救荒田">
    <Picture path="2d/map5004/scene" />
    <node name="CC_nodeDrySky">
      <Spot
        x={248}
        y={128}
        width={100}
        height={54}
        says={['拉我来下雨？\n我可是晴天的云', '一滴都没有！\n去求求高山吧']}
      />
      <Spot
        x={420}
        y={130}
        width={76}
        height={76}
        says={['别拽！\n离天黑还早呢', '不是我太晒，\n是这儿没水！']}
      />
    </node>
    <Spot
      x={-290}
      y={10}
      width={250}
      height={130}
      says={['我站了一万年，\n没人夸我一个字', '夸我什么？\n你抬头看看我！']}
      by={ref('CC_nodeMountain')}
    />
    <node name="CC_nodeMountain" x={-250} y={-84} width={2} height={2}>
      <LastWord line={'站了一万年，\n总算有人夸我高！'} how={{ toThe: 'right' }} />
    </node>
    <Spot
      x={350}
      y={-64}
      width={260}
      height={60}
      says={['水？翻三个山头\n才挑得到一桶', '拆房子？\n屋顶可以借你']}
    />
    <Water />
    <Flowers name="CC_nodeWilted" picture="wilted" active />
    <Flowers name="CC_nodeBlooms" picture="bloom" active={false} />
    <Gap name="CC_nodeWordGaoTarget" x={-404} y={MOTTO_Y} width={92} height={92} />
    <Word text="山" x={-312} y={MOTTO_Y} size={92}>
      <Retort
        line={['别推我！前面那格\n是夸我的', '推不动的，\n我可是山']}
        by={ref('CC_nodeMountain')}
      />
    </Word>
    <Word name="CC_nodePaleLiuShui" text="流水" x={-176} y={MOTTO_Y} size={92} ink="#9dbfd6" />
    <node name="CC_nodeField" x={-65} y={-194} width={560} height={120} />
    <Word
      name="CC_nodeWordLiuShui"
      text="流水"
      x={-176}
      y={MOTTO_Y}
      size={92}
      ink="#1f6fb5"
      active={false}
    />
    <Crops x={-62} y={-166} columns={8} />
    {PARTS.map(([name, picture, whole, x, y, width, height]) => (
      <Strokes
        name={`CC_nodeWord${name}`}
        picture={`2d/map5004/${picture}`}
        x={whole.x + x}
        y={whole.y + y}
        width={width}
        height={height}
      />
    ))}
    <Strokes
      name="CC_nodeWordGao"
      picture="2d/map5004/gao"
      width={140}
      height={144}
      active={false}
    />
  </WordPage>
);
