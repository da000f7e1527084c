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
      <Drawing picture={`2d/map5004/${picture}`} x={x} says={active ? '渴……' : '咕嘟咕嘟'} />
    ))}
  </node>
);

export const map5004 = (
  <WordPage name="map5004" title="如何拯救荒田">
    <Picture path="2d/map5004/scene" />
    <Spot
      x={-290}
      y={10}
      width={250}
      height={130}
      says={'我站了一万年，\n没人夸我一个字'}
      by={ref('mountain')}
    />
    {/* From here it speaks, clear of its name. */}
    <node name="mountain" x={-250} y={-84} width={2} height={2}>
      <LastWord line={'站了一万年，\n总算有人夸我高！'} how={{ toThe: 'right' }} />
    </node>
    <Water />
    <Flowers name="CC_nodeWilted" picture="wilted" active />
    <Flowers name="CC_nodeBlooms" picture="bloom" active={false} />
    <Gap name="CC_nodeWordGaoTarget" x={-404} y={MOTTO_Y} width={92} height={92}>
      <Retort line={'哎哟，挤！\n这格只装一个整字'} by={ref('mountain')} />
    </Gap>
    <Word text="山" x={-312} y={MOTTO_Y} size={92} />
    <Word text="流水" x={-176} y={MOTTO_Y} size={92} ink="#9dbfd6" />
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
    <node name="card" x={-250} y={-99} width={760} />
  </WordPage>
);
