import { color, Label, Sprite } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import { GROUND_Y, Hero, Level, Lively, Picture, Title } from '@/level/kit';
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

/** What colour ducklings are. */
const DOWN = color('#ffd451');

/** A blinking lamp never goes quite dark: one sees whose turn it still is. */
const Afterglow = ({ picture, ...at }: { name: string; picture: string; y: number }) => (
  <Picture path={`2d/game/crossing/${picture}`} {...at} opacity={0} />
);

const Duck = ({ child, ...at }: { x?: number; child?: boolean }) => (
  <node {...at} scale={child ? 0.55 : 1} width={68} height={66} anchorY={0}>
    <node>
      <Picture path="2d/map030/duck" y={33} color={child ? DOWN : undefined} />
      <Picture
        name="wing"
        path="2d/map030/wing"
        x={8}
        y={32}
        anchorX={1}
        color={child ? DOWN : undefined}
      />
      <Lively sway={6} period={0.4} />
    </node>
  </node>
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
    <node name="ducks" y={GROUND_Y} active={false}>
      <Duck />
      <Duck child x={-62} />
      <Duck child x={-106} />
      <Duck child x={-150} />
    </node>
    {/* Over the head of who sees too late what he is crossing at. */}
    <Picture name="omen" path="2d/game/crossing/lampRed" y={5} active={false} />
    <node name="points" y={-50} color={color('#e0362d')} active={false}>
      <Label text="-12分" fontSize={52} outlineWidth={5} outlineColor={color('#ffffff')} />
    </node>
    <Picture name="coin" path="2d/game/common/coin" active={false} />
    <Hero x={-390} />
    <node name="butterfly" active={false}>
      <node>
        <Sprite path="2d/map030/butterfly" />
        <Lively breathe={0.2} sway={8} period={0.5} />
      </node>
    </node>
  </Level>
);
