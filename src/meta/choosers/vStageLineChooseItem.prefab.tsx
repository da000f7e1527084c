/*
 * Lays out a cell of the drawing list. The yellow panel has the size of the whole cell and marks
 * the next stage. Both icons come without a picture, which the cell's code sets from the stage
 * table. The locked icon lies inside CC_nodeLock, so switching that node is enough to show or hide
 * it.
 */
import { Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { edges, INK } from '@/shell/kit/pieces';

export const vStageLineChooseItem = (
  <node name="vStageLineChooseItem">
    <node name="CC_buttonItem" width={120} height={110}>
      <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
      <ScleableButton />
      <node name="CC_nodeNext" width={120} height={110}>
        <Sprite path="2d/ui/common/panelInsetYellow" type="sliced" insets={edges(24)} />
      </node>
      <node name="CC_spriteStageIcon" y={10}>
        <Sprite />
      </node>
      <node name="CC_nodeLock" y={10}>
        <node name="CC_spriteStageIconLock">
          <Sprite />
        </node>
      </node>
      <node name="CC_labelId" y={-40} color={INK}>
        <Label fontSize={22} />
      </node>
      <node name="CC_nodeDone" x={44} y={40} scale={0.8}>
        <Sprite path="2d/ui/common/badgeTick" />
      </node>
      <node name="CC_spriteAdIcon" x={42} y={38} scale={0.7}>
        <Sprite path="2d/ui/ad/a01" />
      </node>
    </node>
  </node>
);
