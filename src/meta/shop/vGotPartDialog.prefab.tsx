/*
 * Lays out the prize window: turning rays behind a card with the part's picture, its name, a line
 * of text and two buttons. The class of the same name fills the nodes starting with CC_ and hides
 * CC_buttonJump when the shop is already open.
 */
import { Label, Layout, Sprite } from '@/engine';
import { KitAds } from '@/portal/myJs';
import { PopIn } from '@/shell/kit/PopIn';
import { Card, DEEP_BLUE, edges, INK, RoundButton, TextButton } from '@/shell/kit/pieces';
import { Rays } from '@/shell/kit/Rays';

/**
 * The picture and name labels start empty, and the texts of CC_labelDesc and CC_labelWear are
 * replaced once the part is known. PopIn sits on the panel, so picture and name move with it.
 */
export const vGotPartDialog = (
  <node name="vGotPartDialog">
    <KitAds />
    <Rays y={40} scale={1.6} />
    <Card title="恭喜获得" width={560} height={410}>
      <node y={56} width={180} height={180}>
        <PopIn time={0.45} />
        <Sprite path="2d/ui/common/panelInsetYellow" type="sliced" insets={edges(24)} />
        <node name="CC_spriteIcon" y={10} width={144} height={144}>
          <Sprite />
        </node>
        <node name="CC_labelName" y={-86}>
          <Label fontSize={30} outlineWidth={4} outlineColor={DEEP_BLUE} />
        </node>
      </node>
      <node name="CC_labelDesc" y={-74} color={INK}>
        <Label text="获得了新的部件" fontSize={30} />
      </node>
      <node name="buttons" y={-136} width={520} height={72}>
        <Layout gapX={30} align="center" />
        <TextButton name="CC_buttonJump" text="去看看" look="Blue" />
        <TextButton name="CC_buttonWear" labelName="CC_labelWear" text="穿上" />
      </node>
      <RoundButton name="CC_buttonClose" picture="btnClose" x={264} y={186} />
    </Card>
  </node>
);
