import { AnswersTry, CardView, Hero, Lively, Picture, Retort, Title } from '@/level/kit';
import { Crossing, SIGNAL, Signal } from '@/sets/crossing';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Slaps } from './map528.aside';

const SPARKS = [
  { x: -62, y: 10, scale: 1.2 },
  { x: 66, y: -20, scale: 1.6 },
  { x: -56, y: -84, scale: 1.5 },
  { x: 54, y: -104, scale: 0.9 },
];

export const map528 = (
  <MirrorLevel name="map528" entry={false} place="city">
    <Title text="遵守规则" x={-170} />
    <Signal>
      <Picture name="CC_nodeSignalBad" path="2d/map528/crack" active={false} />
      <node name="CC_nodeSwitchPaticel" scale={0}>
        {SPARKS.map((at) => (
          <Picture {...at} path="2d/game/effect/spark" />
        ))}
      </node>
    </Signal>
    <node name="CC_LT_nodeSignalBroken" {...SIGNAL} active={false}>
      <Picture path="2d/map528/broken" y={260} anchorY={1}>
        <Lively sway={3} period={1.4} />
        <AnswersTry />
        <Retort line={'我下班啦~'} />
      </Picture>
    </node>
    <Crossing>
      <Picture name="nut" path="2d/map528/nut" active={false} />
    </Crossing>
    <Picture name="tenant" path="2d/game/mirage/bird" anchorY={0} active={false} />
    <Hero x={-390} />
    <Slaps />
    <CardView above={100} width={700} />
  </MirrorLevel>
);
