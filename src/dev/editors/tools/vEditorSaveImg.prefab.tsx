/*
 * Lays out the frame and the side panel with which vEditorSaveImg.ts exports a node as a picture.
 */
import { BlockTouches, color, Sprite } from '@/engine';
import { Sheet } from '@/shell/debug/Frame';
import { BoxHolder, SmallButton } from '../kit/pieces';

/**
 * The show and hide buttons share one place, since just one of them is active at a time. The five
 * boxes stand 48 apart, from 166 down to -26.
 */
export const vEditorSaveImg = (
  <node name="vEditorSaveImg">
    <node name="CC_nodeMaskParent">
      <node name="CC_nodeMask" width={50} height={50} color={color('#ffe08a')} opacity={90}>
        <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
      </node>
    </node>
    <Sheet name="CC_LL_nodePanel" x={-402} width={200} height={400}>
      <BlockTouches />
      {['X', 'Y', 'Width', 'Height', 'Scale'].map((box, i) => (
        <BoxHolder name={`CC_nodeInput${box}`} y={166 - 48 * i} width={176} />
      ))}
      <node name="CC_nodeBtns" y={-94}>
        <SmallButton name="CC_buttonShow" text="显示" />
        <SmallButton name="CC_buttonHide" text="隐藏" />
        <SmallButton name="CC_buttonSave" text="保存" look="Green" y={-64} />
      </node>
    </Sheet>
  </node>
);
