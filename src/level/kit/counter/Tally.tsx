import { color, Label, type NodeProps, Sprite } from '@/engine';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { edges } from '@/shell/kit/pieces';

const NUMBER = color('#ffe08a');

interface TallyProps extends NodeProps {
  /** Name of the number's label. */
  label: string;
  /** Path of a square picture of what is counted. */
  icon: string;
  /** What stands behind the number, such as "/5". */
  unit: string;
}

/** How much has been gathered so far, on a dark plate. */
export const Tally = ({ label, icon, unit, children, width = 210, ...at }: TallyProps) => (
  <node {...at} width={width} height={60}>
    <Sprite path="2d/ui/common/plateDark" type="sliced" insets={edges(22)} />
    <node x={36 - width / 2} width={42} height={42}>
      <Sprite path={icon} sizeMode="custom" />
    </node>
    <node name={label} x={width / 2 - 60} anchorX={1} color={NUMBER}>
      <Label text="0" fontSize={40} />
    </node>
    <node x={width / 2 - 55} y={-3} anchorX={0}>
      <Label text={unit} fontSize={28} />
    </node>
    <AnswersTry />
    <LeavesAtWin />
    {children}
  </node>
);
