/*
 * Lays out the row of a painting: picture and title on the left, three mode buttons on the right.
 * Mode places its button by index, so 1, 2 and 3 land at -124, 0 and 124, with 14 pixels between
 * buttons that are 110 wide.
 */
import { Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { INK } from '@/shell/kit/pieces';

/** One of the three modes of a painting. */
const Mode = ({ index, text }: { index: number; text: string }) => (
  <node name={`CC_buttonLevel${index}`} x={(index - 2) * 124} width={110} height={52}>
    <ScleableButton />
    <node name="bgEnable">
      <Sprite path="2d/ui/choose/levelOn" />
    </node>
    <node name="bgDisable" active={false}>
      <Sprite path="2d/ui/choose/levelOff" />
    </node>
    <node y={3}>
      <Label text={text} fontSize={26} />
    </node>
    <node name="done" x={46} y={20} active={false}>
      <Sprite path="2d/ui/common/badgeTick" />
    </node>
  </node>
);

/**
 * The item's code walks the children of CC_nodeLevel by position and finds done, bgEnable and
 * bgDisable by name. The modes must therefore stay in order of difficulty, with nothing else
 * beside them.
 */
export const vStagePFinderChooseItem = (
  <node name="vStagePFinderChooseItem" width={778} height={152}>
    <Sprite path="2d/ui/choose/paintingRow" />
    <node name="CC_spriteIcon" x={-286} y={4}>
      <Sprite />
    </node>
    <node name="CC_labelTitle" x={-178} y={30} anchorX={0} color={INK}>
      <Label fontSize={32} horizontalAlign="left" />
    </node>
    <node x={-178} y={-20} anchorX={0} color={INK} opacity={170}>
      <Label text="难度选择" fontSize={22} horizontalAlign="left" />
    </node>
    <node name="CC_nodeLevel" x={188} y={4}>
      <Mode index={1} text="简单" />
      <Mode index={2} text="普通" />
      <Mode index={3} text="困难" />
    </node>
  </node>
);
