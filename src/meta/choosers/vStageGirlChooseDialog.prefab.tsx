/*
 * Lays out the chooser of the specials: a sunset card, a heading left blank for the dialog, and a
 * mask that blocks touches.
 */
import { BlockTouches } from '@/engine';
import { KitAds } from '@/portal/myJs';
import { ChooserCard, CloseButton, Heading } from '../kit/chooserPieces';

export const vStageGirlChooseDialog = (
  <node name="vStageGirlChooseDialog">
    <KitAds />
    <ChooserCard path="2d/game/bg/sunset" />
    <Heading />
    <CloseButton x={-440} y={226} />
    <node name="CC_nodeTouchMask" width={1600} height={1000}>
      <BlockTouches />
    </node>
  </node>
);
