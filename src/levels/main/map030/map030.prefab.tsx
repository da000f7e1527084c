import { Label, Sprite } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import { Hero, Level, Lively, Picture, Title } from '@/level/kit';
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

/** A blinking lamp never goes quite dark: one sees whose turn it still is. */
const Afterglow = ({ picture, ...at }: { name: string; picture: string; y: number }) => (
  <Picture path={`2d/game/crossing/${picture}`} {...at} opacity={0} />
);

export const map030 = (
  <Level name="map030" entry={false} place="city">
    <Signal>
      <Afterglow name="glowRed" picture="lampRed" y={36} />
      <Afterglow name="glowWhite" picture="lampWhite" y={-27} />
      <Afterglow name="glowGreen" picture="lampGreen" y={-90} />
      <node name="CC_labelCount" y={-27}>
        <Label text="" fontSize={44} />
      </node>
      <Smog />
    </Signal>
    {/* Before the smog, wherever that is left. */}
    <Title text="遵守规则" x={-170} />
    <Crossing />
    {/* Over the head of who sees too late what he is crossing at. */}
    <Picture name="omen" path="2d/game/crossing/lampRed" y={5} active={false} />
    <Hero x={-390} />
  </Level>
);
