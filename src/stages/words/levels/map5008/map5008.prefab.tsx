/*
 * Builds the locust level from small components: seedlings, locusts, the swarm and the bird that
 * turns into a duck. Numbered names such as `CC_nodeTian1` let the level collect them as series.
 * Several nodes start hidden: the duck until 甲 is in place, and the crumbs and the flame as
 * templates that each seedling clones.
 */
import { type NodeProps, ref } from '@/engine';
import { AnswersTry, Figure, Flicker, FlipBook, LastWord, Lively, Retort } from '@/level/kit';
import { Drawing, FirstWord, Gap, Picture, Word, WordPage } from '@/stages/words/kit';
import { Seedling } from './Seedling';

/** Every other seedling has a root in the earth, which makes its 田 a 甲. */
const BED = { x: -180, y: -192, step: 102 };
/** The middle of 鸭, of which 鸟 is the right half. */
const YA = { x: -290, y: 92 };
const LOCUST_INK = '#5d7a1f';
/**
 * Places of the pictures within the swarm, measured from its centre. They are mere decoration, not
 * locusts that the level looks up.
 */
const SWARM = [
  [-10, 50],
  [70, 40],
  [-76, -38],
  [84, -22],
  [6, -56],
];
/**
 * The three locusts that sit apart from the swarm, numbered 1 to 3 in this order.
 */
const LOCUSTS = [
  [-90, 70],
  [10, -10],
  [110, 90],
];
/** One more is at the swarm's edge, and whoever goes for any of the swarm gets that one. */
const VANGUARD = { x: -84, y: 26, reach: { x: 84, y: -26, width: 170, height: 110 } };

/** Where there is no root, its patch of the field reaches under the next seedling too. */
const patchOf = (bRoot?: boolean) => {
  // The left edge stays 45 pixels from the stem in both cases, and any extra width goes to the
  // right. Without a root the width is 90 + 102 = 192 and anchorX 45 / 192, so the patch runs from
  // -45 to 147; with one it is 90 wide and centred.
  const width = bRoot ? 90 : 90 + BED.step;
  return { width, anchorX: 45 / width, height: 140, anchorY: 50 / 140 };
};

/**
 * The children's names are a contract with Seedling, which looks up "word1" for the leaves and
 * "word2" for the stem.
 */
const Sprout = ({ name, index, bRoot }: { name: string; index: number; bRoot?: boolean }) => (
  <node name={name} x={BED.x + index * BED.step} y={BED.y} {...patchOf(bRoot)}>
    <node name="word2">
      <Drawing picture={bRoot ? '2d/map5008/jia' : '2d/map5008/tian'} y={bRoot ? 0 : 12} />
    </node>
    <Drawing
      name="word1"
      picture="2d/map5008/cao"
      y={60}
      says="叶子盖着呢，拔不动"
      by={ref('CC_nodeFarmer')}
    >
      <Lively sway={3} />
    </Drawing>
    <Seedling />
    <AnswersTry />
  </node>
);

/**
 * 鸟 and 鸭 are two sprites under one node, so swapping them leaves position and movement alone. The
 * small area covers just the character and is what the level tests for overlaps, not the wider
 * node.
 */
const Bird = () => (
  <node name="CC_nodeNiao" x={YA.x + 20} y={YA.y} width={145} height={130} anchorX={45 / 145}>
    <node name="CC_nodeNiaoSprite">
      <Drawing picture="2d/map5008/niao" />
      <Drawing picture="2d/map5008/bird" x={70} y={-38}>
        <Lively breathe={0.04} />
      </Drawing>
    </node>
    <node name="CC_nodeYaSprite" active={false}>
      <Drawing picture="2d/map5008/ya" x={-21} />
      <Drawing name="duck" picture="2d/map5008/duck" x={90} y={-20}>
        <Lively sway={6} period={0.6} />
      </Drawing>
    </node>
    <node name="CC_nodeNiaoArea" width={80} height={110} />
  </node>
);

interface LocustProps {
  k: number;
  x: number;
  y: number;
  /**
   * The part that counts as hit, relative to the locust; without it a small box in the middle is
   * used.
   */
  reach?: NodeProps;
}

const Locust = ({ k, x, y, reach = { width: 44, height: 40 } }: LocustProps) => (
  <node name={`CC_nodeHuang${k}`} x={x} y={y} width={92} height={88}>
    <Drawing picture="2d/map5008/locust" />
    <node name="area" {...reach} />
    <AnswersTry />
    <Retort line={'一只吃不了几口，\n怕的是那一群'} by={ref('CC_nodeFarmer')} />
  </node>
);

/**
 * The fourth locust sits at (-84, 26) and its reach is shifted by (84, -26), which brings the
 * reach back to the swarm's centre. Being a child of the swarm, it also travels with it. The
 * periods grow by 0.07 per locust, so they drift out of step.
 */
const Swarm = () => (
  <node name="CC_nodeHuang" x={320} y={84} width={230} height={170}>
    <Word text="蝗" size={96} ink={LOCUST_INK} />
    {SWARM.map(([x, y], i) => (
      <Drawing picture="2d/map5008/locust" x={x} y={y}>
        <Lively bob={6} sway={8} period={0.5 + i * 0.07} />
      </Drawing>
    ))}
    <Locust k={4} {...VANGUARD} />
    <AnswersTry />
  </node>
);

/**
 * Seedlings alternate along the bed: rootless ones take indexes 0, 2 and 4, rooted ones 1, 3 and
 * 5. The rooted ones come after the swarm among the siblings, so a freed 甲 isn't buried under the
 * locusts that have settled there.
 */
export const map5008 = (
  <WordPage name="map5008" title="如何解决蝗灾">
    <Picture path="2d/map5008/scene" />
    <Figure name="CC_nodeFarmer" who="melonboss" x={432} y={-226} facesLeft>
      <Retort line="它们只爱吃草叶子" />
      <FirstWord line="我的苗！别惊动它们" />
      <LastWord line={'蝗虫是没了……\n鸭子谁来喂？'} how={{ toThe: 'left' }} />
    </Figure>
    <Gap name="CC_nodeJiaTarget" x={YA.x - 62} y={YA.y} width={76} height={124}>
      <Retort line={'啾！\n左边空着，怪冷的'} by={ref('CC_nodeNiao')} />
    </Gap>
    {[0, 1, 2].map((k) => (
      <Sprout name={`CC_nodeTian${k + 1}`} index={2 * k} />
    ))}
    {LOCUSTS.map(([x, y], i) => (
      <Locust k={i + 1} x={x} y={y} />
    ))}
    <Swarm />
    <node name="CC_nodeHuangTarget" x={80} y={-56} />
    <node name="CC_nodeNiaoTarget" x={-20} y={-50} />
    {[0, 1, 2].map((k) => (
      <Sprout name={`CC_nodeJia${k + 1}`} index={2 * k + 1} bRoot />
    ))}
    <Bird />
    <node name="CC_nodeEffect" active={false}>
      <Drawing picture="2d/map5008/crumbs" />
      <Drawing picture="2d/map5008/crumbs" scaleX={-1.2} scaleY={-1.2} />
      <FlipBook />
    </node>
    <Word name="CC_nodeHuo" text="火" x={-390} y={-164} size={100} ink="#e4432e">
      <node name="CC_nodeFire" y={30} opacity={0}>
        <Drawing picture="2d/game/fire/flame" scale={1.4} opacity={215} />
        <Flicker every={0.1} />
      </node>
    </Word>
    <node name="card" x={80} y={-85} width={820} />
  </WordPage>
);
