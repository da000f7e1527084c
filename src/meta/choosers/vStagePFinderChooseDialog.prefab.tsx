/*
 * Lays out the card of the paintings: a title, a close button and an empty node that the dialog
 * fills with rows.
 */
import { KitAds } from '@/portal/myJs';
import { Card, RoundButton } from '@/shell/kit/pieces';

export const vStagePFinderChooseDialog = (
  <node name="vStagePFinderChooseDialog">
    <KitAds />
    <Card title="名画" width={840} height={500}>
      <node name="CC_nodeContent" y={-14} width={790} height={426} />
      <RoundButton name="CC_buttonClose" picture="btnClose" x={408} y={232} />
    </Card>
  </node>
);
