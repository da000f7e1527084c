import { type PrefabChild, Sprite } from '@/engine';
import { ActionButton } from '@/level/kit/controls/ActionButton';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { SHORTEST, Tackle } from './Tackle';

/** From the butt of a rod to its tip. */
export const ROD = { x: 130, y: 83 };

/** Large enough for a thumb. */
const FishHook = () => (
  <node name="CC_nodeGou" y={-18} width={76} height={84}>
    <AnswersTry />
    <node y={18} anchorY={0.93}>
      <Sprite path="2d/game/fishing/hook" />
      <Lively sway={7} period={1.6} />
    </node>
  </node>
);

interface LineProps {
  /** Where it is fastened. */
  x: number;
  y: number;
  /** A picture that tiles downwards, and its width. */
  rope?: { path: string; width: number };
  /** In place of the fish hook. */
  children?: PrefabChild;
}

/** `CC_nodeLine`, moved by its `Tackle`. */
export const Line = ({ rope, children, ...at }: LineProps) => (
  <node name="CC_nodeLine" {...at} width={rope?.width ?? 4} height={SHORTEST} anchorY={1}>
    {rope ? (
      <Sprite path={rope.path} type="tiled" />
    ) : (
      <Sprite path="2d/game/fishing/line" sizeMode="custom" />
    )}
    <Tackle />
    <node name="CC_nodeGouArea" y={-SHORTEST} width={28} height={28} anchorY={1}>
      {children ?? <FishHook />}
    </node>
  </node>
);

/** `CC_nodeGan` with its butt at `x`, `y`, and the line at its tip. */
export const Rod = ({ x, y }: { x: number; y: number }) => (
  <>
    <node name="CC_nodeGan" x={x} y={y} width={150} height={100} anchorX={10 / 150} anchorY={0.07}>
      <Sprite path="2d/game/fishing/rod" />
      <AnswersTry />
    </node>
    <Line x={x + ROD.x} y={y + ROD.y} />
  </>
);

/** `CC_buttonGou`, in the place of the jump pad. */
export const HookButton = ({ text = '抛竿' }) => (
  <ActionButton name="CC_buttonGou" icon="2d/game/fishing/iconHook" text={text} replacesJump />
);
