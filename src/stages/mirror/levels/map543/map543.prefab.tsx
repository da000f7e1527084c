import { ref } from '@/engine';
import {
  AnswersTry,
  ExitDoor,
  Ground,
  Hero,
  Lively,
  Picture,
  Plant,
  Retort,
  SmashCrate,
  Title,
} from '@/level/kit';
import { Darkness } from '@/level/kit/dark';
import { Lookout } from '@/sets/lookout';
import { HighSky, MirrorLevel } from '@/stages/mirror/kit';
import { SunSweats } from './map543.aside';
import { Sun } from './Sun';

/** Beside the lookout's words. The moon takes its place. */
const SUN = { x: -82, y: 210 };

const Balloon = () => (
  <node name="CC_nodeQiQiu" width={100} height={120} active={false}>
    <node>
      <Lively sway={4} />
      <Picture path="2d/map543/string" y={-46} anchorY={1} />
      <Picture path="2d/game/common/balloonRed" scale={1.3} />
    </node>
  </node>
);

const STARS = [
  [-560, 150],
  [-440, 110],
  [-300, 90],
  [-130, 120],
  [-160, 250],
  [70, 130],
  [130, 240],
  [400, 130],
  [570, 180],
];

/** Above the darkness. */
const NightSky = () => (
  <node name="CC_nodeNightSky" zIndex={41} opacity={0}>
    <Picture path="2d/game/bg/moon" {...SUN} />
    {STARS.map(([x, y], i) => (
      <Picture path="2d/game/effect/spark" x={x} y={y} scale={0.5 + 0.1 * (i % 3)}>
        <Lively breathe={0.3} period={1.8} />
      </Picture>
    ))}
  </node>
);

export const map543 = (
  <MirrorLevel name="map543" place="forest" scrolls>
    <Title text="别被发现" x={-250} y={185} />
    <Sun {...SUN} />
    <Ground name="CC_nodeGroud" />
    <Plant kind="mushroom" x={-270} />
    <ExitDoor x={430} />
    <Lookout x={-90} />
    <Picture
      name="CC_nodeSleep"
      path="2d/game/effect/sleep"
      x={170}
      y={170}
      zIndex={41}
      active={false}
    >
      <AnswersTry />
      <Retort line={'呼……一只眼也要睡'} />
    </Picture>
    <Hero x={-350} aniNode={ref('CC_nodeRole')} />
    <node name="CC_nodeBoxs">
      <SmashCrate name="crate1" x={-185} />
      <SmashCrate name="crate2" x={-10} size="big" />
      <SmashCrate name="crate3" x={86} />
    </node>
    <node name="CC_nodeBoxItems" />
    <Balloon />
    <Darkness depth={105} />
    <NightSky />
    <HighSky y={700} />
    <SunSweats />
  </MirrorLevel>
);
