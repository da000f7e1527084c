import { Label, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { DEEP_BLUE, edges, INK } from '@/shell/kit/pieces';
import { GameIcon } from '../promotion/pieces';

const BUTTON = { width: 116, height: 56 };

export const vChanelWelfareItem = (
  <node name="vChanelWelfareItem">
    <node width={372} height={88}>
      <Sprite path="2d/ui/shop/cell" type="sliced" insets={edges(26)} />
      <node x={-142} y={2}>
        <GameIcon name="CC_spriteGameIcon" size={70} />
      </node>
      <node name="CC_labelGameName" x={-96} y={18} width={150} height={30} anchorX={0} color={INK}>
        <Label text="好玩的游戏" fontSize={23} horizontalAlign="left" overflow="shrink" />
      </node>
      <node name="CC_labelGameDes" x={-96} y={-14} anchorX={0} color={DEEP_BLUE}>
        <Label text="体验60秒返回" fontSize={18} />
      </node>
      <node name="CC_buttonGo" x={118} y={2} {...BUTTON}>
        <ScleableButton />
        <node name="CC_spriteBtnBg" {...BUTTON}>
          <Sprite path="2d/ui/common/buttonGreen" type="sliced" insets={edges(28)} />
        </node>
        <node name="CC_labelBtnName" y={3}>
          <Label text="立即体验" fontSize={22} />
        </node>
      </node>
    </node>
  </node>
);
