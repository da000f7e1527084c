/*
 * Lays out the card of a climbing level, with the whole card as its button. The lock and the flag
 * start hidden, since the card's code switches them by the state of the stage. The names after CC_
 * match the fields bound there, so a renaming has to be made in both places.
 */
import { Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { DEEP_BLUE, INK } from '@/shell/kit/pieces';

export const vStageIWannerChooseItem = (
  <node name="vStageIWannerChooseItem">
    <node name="CC_buttonItem" width={222} height={290}>
      <Sprite path="2d/ui/choose/climbCard" />
      <ScleableButton />
      <node name="CC_spriteIcon" y={35}>
        <Sprite path="2d/ui/choose/climb1" />
      </node>
      <node name="CC_nodeLock" y={35} scale={1.6} active={false}>
        <Sprite path="2d/ui/common/lock" />
      </node>
      <node name="CC_nodeFlag" x={78} y={108} active={false}>
        <Sprite path="2d/ui/choose/flagDone" />
      </node>
      <node name="CC_labelStage" y={-96} color={INK}>
        <Label fontSize={28} />
      </node>
      <node name="CC_labelPercent" y={-122} color={DEEP_BLUE} opacity={170}>
        <Label fontSize={20} />
      </node>
    </node>
  </node>
);
