/*
 * Lays out the suitcase chooser: clouds and pages before a sea backdrop, with heading, close
 * button and activity button.
 */
import { KitAds } from '@/portal/myJs';
import { Backdrop } from '@/shell/kit/Backdrop';
import { ActivityButton, CloseButton, Clouds, Heading, Pages } from '../kit/chooserPieces';

export const vStagePuzzleChooseDialog = (
  <node name="vStagePuzzleChooseDialog">
    <KitAds />
    <Backdrop path="2d/game/bg/sea" />
    <Clouds />
    <Pages />
    <Heading text="收纳" />
    <CloseButton />
    <ActivityButton />
  </node>
);
