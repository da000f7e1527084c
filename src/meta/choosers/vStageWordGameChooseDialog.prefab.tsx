/*
 * Lays out the word game chooser in the same pieces as the suitcases, with a sunset backdrop and
 * its own heading.
 */
import { KitAds } from '@/portal/myJs';
import { Backdrop } from '@/shell/kit/Backdrop';
import { ActivityButton, CloseButton, Clouds, Heading, Pages } from '../kit/chooserPieces';

export const vStageWordGameChooseDialog = (
  <node name="vStageWordGameChooseDialog">
    <KitAds />
    <Backdrop path="2d/game/bg/sunset" />
    <Clouds />
    <Pages />
    <Heading text="文字小诡计" />
    <CloseButton />
    <ActivityButton />
  </node>
);
