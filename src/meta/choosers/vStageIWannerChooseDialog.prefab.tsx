/*
 * Lays out the card of the climbing levels: an inset shelf and, over it, an empty node for the
 * list. The list is 8 pixels narrower and 20 lower in height, which keeps it within the shelf.
 */
import { Sprite } from '@/engine';
import { KitAds } from '@/portal/myJs';
import { Card, edges, RoundButton } from '@/shell/kit/pieces';

export const vStageIWannerChooseDialog = (
  <node name="vStageIWannerChooseDialog">
    <KitAds />
    <Card title="登山" width={960} height={430}>
      <node name="shelf" y={-20} width={920} height={330}>
        <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
      </node>
      <node name="CC_nodeList" y={-20} width={912} height={310} />
      <RoundButton name="CC_buttonClose" picture="btnClose" x={462} y={196} />
    </Card>
  </node>
);
