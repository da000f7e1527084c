/*
 * Lays out the chooser of the mirror world: its backdrop, clouds and pages, and the rim in its
 * mirror form.
 */
import { KitAds } from '@/portal/myJs';
import { Backdrop } from '@/shell/kit/Backdrop';
import { Clouds, Pages, WorldRim } from '../kit/chooserPieces';

export const vStageMirrorChooseDialog = (
  <node name="vStageMirrorChooseDialog">
    <KitAds />
    <Backdrop path="2d/ui/choose/backgroundMirror" />
    <Clouds />
    <Pages />
    <WorldRim isMirror />
  </node>
);
