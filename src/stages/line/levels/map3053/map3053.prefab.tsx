/*
 * Stands the hero on a jetty between a low meadow and a high terrace, with a monster hanging from
 * a balloon beside him. The monster is held up until the first stroke and then falls, so the drawn
 * roof has to bear him as well as keep the bees out.
 */
import { Ground, Plant } from '@/level/kit';
import {
  Balloons,
  Beam,
  Exchange,
  Hint,
  HiveTree,
  LineStage,
  Monster,
  Post,
  StopsPen,
  Walker,
} from '@/stages/line/kit';

const MEADOW = -255;
/**
 * The jetty ends at 190 + 30 = 220, which leaves a gap of 55 before the terrace.
 */
const TERRACE = { from: 275, y: -100 };
/** Bees come up between it and the terrace. */
const JETTY = { x: 190, half: 30 };
/** The hero stays in sight. */
const BESIDE_HIM = { at: { x: -46, y: 36 }, toThe: 'left' } as const;

/**
 * The hint's left leg starts at -231, near the meadow, and its right one ends at -76 on the
 * terrace, so the gap is roofed too. The monster at 130 hangs over the long leg, which is at about
 * -25 there.
 */
export const map3053 = (
  <LineStage name="map3053" title="小心蜜蜂！" place="autumn">
    <Ground to={TERRACE.from + 20} y={MEADOW} flush />
    <Ground from={TERRACE.from} y={TERRACE.y} />
    <Post x={JETTY.x} from={MEADOW} to={TERRACE.y} />
    <Beam from={[JETTY.x - JETTY.half, TERRACE.y]} to={[JETTY.x + JETTY.half, TERRACE.y]} />
    <Plant kind="treeAutumn" x={440} y={TERRACE.y} scale={1.3} />
    {/* A line that went on behind the trees would be a roof by its length alone. */}
    <StopsPen x={-360} y={MEADOW} height={300} />
    <StopsPen x={440} y={TERRACE.y} height={200} />
    <Plant kind="bushAutumn" x={-110} y={MEADOW} />
    <Plant kind="mushroom" x={370} y={TERRACE.y} />
    <Walker x={JETTY.x} y={TERRACE.y} />
    <Balloons x={130} y={144} paints={['Red']} />
    <Monster x={130} y={60} facesLeft harmless />
    <HiveTree x={-300} ground={MEADOW} side="right" angles={[-50, 0]} bees={9} />
    <Exchange
      words={[
        ['CC_nodeMonster', '高是高，蜜蜂够不着！', BESIDE_HIM],
        ['CC_nodeMonster', '咦，怎么有点漏气……', BESIDE_HIM],
      ]}
    />
    <Hint
      first={[
        [-10, MEADOW + 24],
        [150, 4],
        [210, 34],
        [330, TERRACE.y + 24],
      ]}
    />
  </LineStage>
);
