import { Label, Sprite } from '@/engine';
import { TipButtons, TipQuestion } from '@/level/dialogs/tipPieces';
import { Card, edges, INK } from '@/shell/kit/pieces';
import { Suitcase } from '../table/Suitcase';

export const vGamePuzzleTipDialog = (
  <node name="vGamePuzzleTipDialog">
    <Card name="CC_nodeTipPre" title="提示" width={600} height={360}>
      <TipQuestion />
    </Card>
    <Card name="CC_nodeTip" title="提示" y={-10} width={940} height={490}>
      <node x={-222} y={-24}>
        <Suitcase name="CC_nodeSuitcase" />
        <node name="CC_nodeMap" width={384} height={330} />
      </node>
      <node x={226} y={30} width={410} height={280}>
        <Sprite path="2d/ui/common/panelInsetYellow" type="sliced" insets={edges(24)} />
        <node name="CC_labelTip" width={384} height={240} color={INK}>
          <Label fontSize={26} lineHeight={40} overflow="shrink" />
        </node>
      </node>
    </Card>
    <node name="CC_nodeButtons" y={-112}>
      <TipButtons />
    </node>
    <node name="CC_nodeButtonsPlace" x={226} y={-182} />
  </node>
);
