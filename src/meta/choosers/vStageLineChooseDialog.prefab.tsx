/*
 * Lays out the chooser of drawing stages in two halves: the dressed hero with his two shop buttons
 * on the left, the card with the stage list on the right. The buttons stand at -399 and -223, so
 * their middle is -311, the x of the hero; moving him means moving them too. The list node is
 * empty until the dialog fills it.
 */
import { Skeleton, Sprite } from '@/engine';
import { Dressed } from '@/player/outfit/Dressed';
import { KitAds } from '@/portal/myJs';
import { Backdrop } from '@/shell/kit/Backdrop';
import { Card, TextButton } from '@/shell/kit/pieces';
import { CloseButton, Heading } from '../kit/chooserPieces';

export const vStageLineChooseDialog = (
  <node name="vStageLineChooseDialog">
    <KitAds />
    <Backdrop path="2d/ui/shop/background" />
    <node name="hero" x={-311} y={-190}>
      <node>
        <Sprite path="2d/ui/shop/stand" />
      </node>
      <node name="CC_nodeRoleSpine" y={10} scale={2.1}>
        <Skeleton path="skeleton/quibbet" animation="idle" />
        <Dressed />
      </node>
    </node>
    <TextButton
      name="CC_buttonShopPart"
      x={-399}
      y={-250}
      width={164}
      height={60}
      fontSize={28}
      text="去装扮"
    />
    <TextButton
      name="CC_buttonShopPen"
      x={-223}
      y={-250}
      width={164}
      height={60}
      fontSize={28}
      look="Blue"
      text="选画笔"
    />
    <Card name="shelf" x={206} y={-46} width={560} height={452}>
      <node name="CC_nodeList" width={520} height={412} y={2} />
    </Card>
    <Heading text="选择关卡" x={206} />
    <CloseButton />
  </node>
);
