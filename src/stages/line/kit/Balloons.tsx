import { hide, moveBy, type Node, quadIn, Sprite, seq } from '@/engine';
import { Lively } from '@/level/kit';

const STRING = 40;
/** Degrees between two of a bunch. */
const SPREAD = 34;

interface BalloonsProps {
  /** Where their strings end. */
  x: number;
  y: number;
  paints: readonly ('Red' | 'Yellow' | 'Blue')[];
}

/** `CC_nodeBalloons`: they only show why something hangs in the air until the first stroke. */
export const Balloons = ({ paints, ...at }: BalloonsProps) => (
  <node name="CC_nodeBalloons" {...at}>
    {paints.map((paint, i) => (
      <node angle={((paints.length - 1) / 2 - i) * SPREAD} width={4} height={STRING} anchorY={0}>
        <Sprite path="2d/game/common/string" sizeMode="custom" />
        <node y={STRING - 4} anchorY={0}>
          <Sprite path={`2d/game/common/balloon${paint}`} />
          <Lively sway={5} />
        </node>
      </node>
    ))}
  </node>
);

export function floatAway(balloons: Node): void {
  balloons.runAction(seq(moveBy(1.5, 40, 440).ease(quadIn), hide()));
}
