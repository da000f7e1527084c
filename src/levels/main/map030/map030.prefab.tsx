import { Label, Sprite } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import { Hero, Level, Lively, Title } from '@/level/kit';
import { Crossing, Signal } from '@/sets/crossing';

/** Of all places it hangs here. The lamps just glimmer through. */
const Smog = () => (
  <node name="CC_smog" y={-24} width={250} height={220}>
    <node>
      <Sprite path="2d/map030/smog" />
      <Lively breathe={0.015} bob={3} period={3.5} />
    </node>
    <GameDrag />
  </node>
);

export const map030 = (
  <Level name="map030" entry={false} place="city">
    <Title text="遵守规则" x={-170} />
    <Signal>
      <node name="CC_labelCount" y={-27}>
        <Label text="" fontSize={44} />
      </node>
      <Smog />
    </Signal>
    <Crossing />
    <Hero x={-390} />
  </Level>
);
