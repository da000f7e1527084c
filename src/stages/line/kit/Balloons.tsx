import {
  call,
  hide,
  moveBy,
  type Node,
  type PrefabChild,
  physics,
  quadIn,
  Sprite,
  seq,
  until,
} from '@/engine';
import { AnswersTry, Lively, Picture, puff } from '@/level/kit';
import { PhysicLine } from './PhysicLine';

const STRING = 40;
/** Pixels from the end of the string to the top of the balloon. */
const REACH = 104;
const BURST_SOUND = 133;
/** Degrees between two of a bunch. */
const SPREAD = 34;

interface BalloonsProps {
  /** Where their strings end. */
  x: number;
  y: number;
  paints: readonly ('Red' | 'Yellow' | 'Blue')[];
  /** Parts of each, such as a `Retort`. */
  children?: PrefabChild;
}

/** `CC_nodeBalloons`: they only show why something hangs in the air until the first stroke. */
export const Balloons = ({ paints, children, ...at }: BalloonsProps) => (
  <node name="CC_nodeBalloons" {...at}>
    {paints.map((paint, i) => (
      <node angle={((paints.length - 1) / 2 - i) * SPREAD} width={4} height={STRING} anchorY={0}>
        <Sprite path="2d/game/common/string" sizeMode="custom" />
        <Picture path={`2d/game/common/balloon${paint}`} y={STRING - 4} anchorY={0}>
          <AnswersTry />
          <Lively sway={5} />
          {children}
        </Picture>
      </node>
    ))}
  </node>
);

/** Out of the picture, unless a stroke is in the way: there they burst. */
export function floatAway(balloons: Node): void {
  balloons.runAction(seq(moveBy(1.5, 40, 440).ease(quadIn), hide()));
  balloons.runAction(
    seq(
      until(() => isUnderStroke(balloons)),
      call(() => {
        const { x, y } = balloons.worldPosition;
        balloons.active = false;
        puff(balloons, { x, y: y + REACH / 2 }, BURST_SOUND);
      }),
    ),
  );
}

function isUnderStroke(balloons: Node): boolean {
  const { x, y } = balloons.worldPosition;
  return physics
    .rayCast({ x, y: y + STRING }, { x, y: y + REACH })
    .some(({ node }) => node.getComponent(PhysicLine) !== null);
}
