/*
 * Lays out the yarn chooser: a meadow card with clouds inside it, a heading, and buttons to close
 * and for the activity.
 */
import { KitAds } from '@/portal/myJs';
import { ActivityButton, ChooserCard, CloseButton, Clouds, Heading } from '../kit/chooserPieces';

export const vStagePointLineChooseDialog = (
  <node name="vStagePointLineChooseDialog">
    <KitAds />
    <ChooserCard path="2d/game/bg/meadow">
      <Clouds />
    </ChooserCard>
    <Heading text="连个毛线" />
    <CloseButton x={-440} y={226} />
    <ActivityButton x={-424} y={-206} />
  </node>
);
