/*
 * Lays out one shop cell from its measures, so that part and pen cells of different size share one
 * design. The picture hangs from the top edge and both labels stand off the bottom edge. The node
 * names starting with CC_ match the fields that PartItem binds, and PartItem fills in what changes
 * from part to part.
 */
import { Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { DEEP_BLUE, edges, INK } from '@/shell/kit/pieces';

interface PartCellProps {
  name: string;
  width: number;
  /**
   * With 150 and an icon of 88 the picture sits at 25, its top 6 below the edge; the labels sit at
   * -32 and -55.
   */
  height: number;
  /** Side of the part's picture. */
  icon: number;
}

/** Looks of a cell in the shops: picture, name and where the part comes from. */
export const PartCell = ({ name, width, height, icon }: PartCellProps) => (
  <node name={name}>
    <node name="CC_buttonBg" width={width} height={height}>
      <Sprite path="2d/ui/shop/cell" type="sliced" insets={edges(26)} />
      <ScleableButton />
      <node name="CC_spriteIcon" y={height / 2 - icon / 2 - 6} width={icon} height={icon}>
        <Sprite />
      </node>
      <node name="CC_nodeSelected" x={width / 2 - 20} y={height / 2 - 20}>
        <Sprite path="2d/ui/common/badgeTick" />
      </node>
      <node name="CC_spriteAdIcon" x={width / 2 - 20} y={height / 2 - 17} scale={0.85}>
        <Sprite path="2d/ui/ad/a01" />
      </node>
      <node name="CC_labelName" y={-height / 2 + 43} width={width - 14} height={26} color={INK}>
        <Label text="部件名字" fontSize={21} overflow="shrink" />
      </node>
      <node name="CC_labelSource" y={-height / 2 + 20} color={DEEP_BLUE} opacity={190}>
        <Label text="部件来源" fontSize={18} />
      </node>
    </node>
  </node>
);
