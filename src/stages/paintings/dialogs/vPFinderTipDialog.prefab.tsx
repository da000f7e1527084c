import { Label } from '@/engine';
import { Picture } from '@/level/kit/things/Picture';
import { Lively } from '@/level/motion/Lively';
import { Card, DEEP_BLUE, INK, Ribbon, TextButton } from '@/shell/kit/pieces';

export const vPFinderTipDialog = (
  <node name="vPFinderTipDialog">
    <Card name="CC_nodeBg" width={580} height={340}>
      <Ribbon name="CC_labelTip" y={166} width={380} />
      <node name="CC_labelContent" y={62} color={INK}>
        <Label fontSize={32} lineHeight={44} />
      </node>
      <Picture path="2d/ui/common/iconSearch" x={-150} y={-22} color={DEEP_BLUE}>
        <Lively sway={14} period={1.4} />
      </Picture>
      <node x={24} y={-22} color={DEEP_BLUE}>
        <Label text="画很大，拖动它四处看看" fontSize={25} />
      </node>
      <TextButton name="CC_buttonClose" text="开始" y={-102} />
    </Card>
  </node>
);
