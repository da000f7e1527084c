/*
 * Lays out the panel whose behaviour vEditorNodeController.ts adds: labels, empty holders for
 * number boxes, a drag handle, a scale switch and nine anchor buttons, placed in two columns 80
 * left and right of the middle. The names after `CC_` match the fields bound there, so a part and
 * its field must be renamed together.
 */
import { BlockTouches, Sprite } from '@/engine';
import { Caption, Sheet } from '@/shell/debug/Frame';
import { BoxHolder, SmallButton } from '../kit/pieces';

const COLUMN = 80;

/** Row by row, from the upper left. */
const ANCHORS = Object.entries({
  LeftTop: '↖',
  Top: '↑',
  RightTop: '↗',
  Left: '←',
  Center: '·',
  Right: '→',
  LeftBottom: '↙',
  Bottom: '↓',
  RightBottom: '↘',
});

/**
 * Hangs the text by its left end, 72 left of the column: at the default x of -80 it begins at
 * -152.
 */
const Heading = ({
  x = -COLUMN,
  ...rest
}: {
  name?: string;
  text: string;
  x?: number;
  y: number;
}) => <Caption x={x - 72} anchorX={0} {...rest} />;

const Pair = ({ left, right, y }: { left: string; right: string; y: number }) => (
  <>
    <BoxHolder name={`CC_nodeInputBox${left}`} x={-COLUMN} y={y} />
    <BoxHolder name={`CC_nodeInputBox${right}`} x={COLUMN} y={y} />
  </>
);

/**
 * Anchor buttons fill a grid of three by three: index 0 lands at (32, -127), index 8 at (128,
 * -223).
 */
export const vEditorNodeController = (
  <node name="vEditorNodeController" width={330} height={560}>
    <node name="CC_nodeGraphics" />
    <Sheet width={330} height={560}>
      <BlockTouches />
      <Heading name="CC_labelPos" text="坐标调整：" y={252} />
      <node name="CC_nodePosDrag" x={COLUMN} y={252} width={44} height={44}>
        <Sprite path="2d/ui/common/hand" sizeMode="custom" />
      </node>
      <Pair left="X" right="Y" y={208} />
      <Heading text="旋转度：" y={166} />
      <Heading text="排序：" x={COLUMN} y={166} />
      <Pair left="Rot" right="Order" y={130} />
      <Heading text="缩放：" y={78} />
      <SmallButton name="CC_buttonEqualScale" text="非等比缩放" x={COLUMN} y={80} scale={0.8} />
      <Pair left="ScaleX" right="ScaleY" y={34} />
      <Heading text="斜切：" y={-10} />
      <Pair left="SkewX" right="SkewY" y={-46} />
      <Heading text="锚点：" y={-100} />
      <BoxHolder name="CC_nodeInputBoxApx" x={-COLUMN} y={-150} />
      <BoxHolder name="CC_nodeInputBoxApy" x={-COLUMN} y={-200} />
      {ANCHORS.map(([place, text], i) => (
        <SmallButton
          name={`CC_buttonAnchor${place}`}
          text={text}
          x={COLUMN + 48 * ((i % 3) - 1)}
          y={-127 - 48 * Math.floor(i / 3)}
          width={56}
          scale={0.8}
        />
      ))}
    </Sheet>
  </node>
);
