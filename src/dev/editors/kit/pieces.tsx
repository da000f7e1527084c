import { BlockTouches, EditBox, type NodeProps, Sprite } from '@/engine';
import { Caption, Sheet } from '@/shell/debug/Frame';
import { edges, TextButton } from '@/shell/kit/pieces';

/** The list at the left edge. It hides what is pushed beneath it. */
export const EntryList = () => (
  <Sheet name="CC_LL_layoutList" x={-358} width={300} height={568}>
    <BlockTouches />
  </Sheet>
);

export const Title = ({ text, x }: { text: string; x: number }) => (
  <Caption name="CC_LT_labelTitle" text={text} x={x} y={258} size={28} />
);

/** A white line to write in. */
export const Field = ({ text, maxLength, ...place }: FieldProps) => (
  <node height={36} {...place}>
    <Sprite path="2d/ui/common/inputField" type="sliced" insets={edges(16)} />
    <EditBox text={text} maxLength={maxLength} fontSize={20} horizontalAlign="center" />
  </node>
);

interface FieldProps extends NodeProps {
  text?: string;
  maxLength: number;
}

/** The place of a `vEditorInputBox`. */
export const BoxHolder = ({ width = 150, ...place }: NodeProps) => (
  <node {...place} width={width} height={40} />
);

export const SmallButton = (props: Parameters<typeof TextButton>[0] & { scale?: number }) => (
  <TextButton look="Blue" width={150} height={56} fontSize={22} {...props} />
);
