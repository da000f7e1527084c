/*
 * Lays out a door with its number, lock, video icon and a title picture.
 */
import { Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { INK } from '@/shell/kit/pieces';

/**
 * The title sprite has no path, as not every kind has such a picture. Long numbers shrink to fit
 * 48 by 44.
 */
export const vStageChooseItem = (
  <node name="vStageChooseItem">
    <node name="CC_buttonItem" width={108} height={132}>
      <Sprite path="2d/ui/choose/stage" />
      <ScleableButton />
      <node name="CC_labelId" y={11} width={48} height={44} color={INK}>
        <Label fontSize={32} overflow="shrink" />
      </node>
      <node name="CC_nodeLock" y={-34} scale={0.62}>
        <Sprite path="2d/ui/common/lock" />
      </node>
      <node name="CC_spriteAdIcon" x={36} y={46} scale={0.8}>
        <Sprite path="2d/ui/ad/a01" />
      </node>
      <node name="CC_spriteTitle" y={-74} scale={0.8}>
        <Sprite />
      </node>
    </node>
  </node>
);
