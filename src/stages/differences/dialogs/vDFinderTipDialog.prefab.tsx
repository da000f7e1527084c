/*
 * Lays out the card that announces a scene: a ribbon, an idling figure beside a swaying picture,
 * and one line of text, whose 6 gives way to the real count on loading.
 */
import { Label, Skeleton } from '@/engine';
import { Card, DEEP_BLUE, Ribbon } from '@/shell/kit/pieces';
import { Pic } from '../kit/Pic';

export const vDFinderTipDialog = (
  <node name="vDFinderTipDialog">
    <Card width={600} height={210}>
      <Ribbon name="CC_labelTip" y={101} width={420} />
      <node x={-222} y={-66}>
        <Skeleton path="skeleton/quibbet" animation="idle" />
      </node>
      <Pic path="2d/game/differences/glass" x={-168} y={-12} sway={8} period={1} />
      <node name="CC_labelContent" x={74} y={-18} color={DEEP_BLUE}>
        <Label text="找到 6 处不同" fontSize={54} />
      </node>
    </Card>
  </node>
);
