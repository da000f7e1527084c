/*
 * Lays out a tab of the dress-up shop, with icon and name side by side.
 */
import { Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { edges, WHITE } from '@/shell/kit/pieces';

/**
 * Button and highlight share this size, so that the active CC_nodeFocus covers the plain look
 * completely.
 */
const TAB = { width: 120, height: 60 };

export const vShopPartType = (
  <node name="vShopPartType">
    <node name="CC_buttonBg" {...TAB}>
      <Sprite path="2d/ui/common/tabOff" type="sliced" insets={edges(26)} />
      <ScleableButton />
      <node name="CC_nodeFocus" {...TAB}>
        <Sprite path="2d/ui/common/tabOn" type="sliced" insets={edges(26)} />
      </node>
      <node name="CC_spriteIcon" x={-30} y={-2} width={42} height={42}>
        <Sprite />
      </node>
      <node name="CC_labelName" x={20} y={-2} color={WHITE}>
        <Label text="名字" fontSize={23} />
      </node>
    </node>
  </node>
);
