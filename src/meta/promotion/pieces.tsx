import { Layout, Mask, Sprite } from '@/engine';
import { edges } from '@/shell/kit/pieces';
import { RoundWindow } from '@/shell/kit/RoundWindow';

/** A picture from the web behind round corners. What stands there until it comes is a question mark. */
export const GameIcon = ({ name, size }: { name: string; size: number }) => (
  <node width={size} height={size}>
    <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
    <node width={size - 6} height={size - 6}>
      <RoundWindow radius={size / 5} />
      <node name={name} width={size - 6} height={size - 6}>
        <Sprite path="2d/ui/common/btnGift" />
      </node>
    </node>
  </node>
);

/** The window of a strip, and the row or column of icons that moves behind it. */
export const StripWindow = ({ width, height }: { width: number; height: number }) => (
  <node name="CC_nodeMask" width={width} height={height}>
    <Mask />
    <node name="CC_layoutBox" width={width} height={height}>
      <Layout type={width > height ? 'row' : 'column'} gap={14} fitToChildren />
    </node>
  </node>
);
