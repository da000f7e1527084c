import { color, Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { edges, INK } from '@/shell/kit/pieces';
import { GameIcon } from '../promotion/pieces';

const CELL = { width: 112, height: 144 };

export const vWelfareItem = (
  <node name="vWelfareItem">
    <node name="CC_button1" {...CELL}>
      <Sprite path="2d/ui/shop/cell" type="sliced" insets={edges(26)} />
      <ScleableButton />
      <node y={16}>
        <GameIcon name="CC_spriteIcon" size={96} />
      </node>
      <node y={-50} color={color('#58c26b')}>
        <Sprite path="2d/ui/common/iconPlay" />
      </node>
      <node name="CC_nodeReward" y={-50} active={false}>
        <node name="CC_spriteReward" x={-22} width={32} height={32}>
          <Sprite path="2d/ui/common/icon_diamond" />
        </node>
        <node name="CC_labelAmount" x={18} color={INK}>
          <Label text="*50" fontSize={22} />
        </node>
      </node>
      <node name="CC_nodeReceived" x={42} y={58} active={false}>
        <Sprite path="2d/ui/common/badgeTick" />
      </node>
    </node>
  </node>
);
