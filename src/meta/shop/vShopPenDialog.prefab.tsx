/*
 * A titled card around a Shelf, whose CC_nodeListItem takes the pens, and a close button at the
 * corner.
 */
import { KitAds } from '@/portal/myJs';
import { Card, RoundButton } from '@/shell/kit/pieces';
import { Shelf } from './Shelf';

export const vShopPenDialog = (
  <node name="vShopPenDialog">
    <KitAds />
    <Card title="画笔" width={810} height={466} y={-14}>
      <Shelf y={-14} width={770} height={392} />
      <RoundButton name="CC_buttonClose" picture="btnClose" x={384} y={209} />
    </Card>
  </node>
);
