import { Label, Sprite } from '@/engine';
import { KitAds } from '@/portal/myJs';
import { PopIn } from '@/shell/kit/PopIn';
import { Card, edges, INK } from '@/shell/kit/pieces';
import { Lively } from '../motion/Lively';
import { TipButtons, TipQuestion } from './tipPieces';

export const vGameTipDialog = (
  <node name="vGameTipDialog">
    <KitAds />
    <Card title="提示" width={600} height={360}>
      <PopIn after={0} from={0.85} />
      <TipQuestion name="CC_nodeTipPre" />
      <node name="CC_nodeTip" y={34} width={530} height={166}>
        <Sprite path="2d/ui/common/panelInsetYellow" type="sliced" insets={edges(24)} />
        <node x={-208} scale={0.9}>
          <Sprite path="2d/ui/dialog/bulb" />
          <Lively sway={7} period={1.8} />
        </node>
        <node name="CC_labelTip" x={48} width={388} height={140} color={INK}>
          <Label fontSize={28} lineHeight={38} overflow="shrink" horizontalAlign="left" />
        </node>
      </node>
      <TipButtons y={-112} />
    </Card>
  </node>
);
