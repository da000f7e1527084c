/*
 * Lays out the offer of a part: the dressed hero on the left, the picture on the right, and the
 * buttons to accept or decline below. The class of the same name fills in the texts and decides
 * which of the overlapping or alternative buttons are seen.
 */
import { Label, Skeleton, Sprite } from '@/engine';
import { Dressed } from '@/player/outfit/Dressed';
import { KitAds } from '@/portal/myJs';
import { Card, DEEP_BLUE, INK, TextButton } from '@/shell/kit/pieces';

/**
 * Shared by the three decline buttons, which do the same thing in different places.
 */
const LATER = '下次一定';

/**
 * CC_buttonClose and CC_nodeBtnNative stand on the same spot, x -125 and y -146, so they must not
 * be active together. CC_buttonClose3 has no y here because the class works it out from the
 * screen's height.
 */
export const vPartTrialDialog = (
  <node name="vPartTrialDialog">
    <KitAds />
    <Card title="" width={620} height={420}>
      <node name="CC_labelTitle" y={212}>
        <Label text="好看的部件" fontSize={36} outlineWidth={4} outlineColor={DEEP_BLUE} />
      </node>

      <node x={-130} y={-38} scale={1.7}>
        <Skeleton path="skeleton/quibbet" animation="idle_dianzan01" />
        <Dressed />
      </node>
      <node x={110} y={74} width={190} height={170}>
        <Sprite path="2d/ui/common/panelInsetYellow" type="sliced" />
        <node name="CC_spriteIcon" width={140} height={140}>
          <Sprite />
        </node>
      </node>

      <node name="CC_labelDesc" y={-78} color={INK}>
        <Label text="Quibbet想要新的部件" fontSize={28} />
      </node>
      <TextButton name="CC_buttonClose" text={LATER} look="Blue" x={-125} y={-146} />
      <node name="CC_nodeBtnNative" x={-125} y={-146}>
        <TextButton name="CC_buttonNative" text="查看广告" look="Purple" />
      </node>
      <TextButton name="CC_buttonAd" text="给他！" x={125} y={-146}>
        <node name="CC_spriteAdIcon" x={88} y={30}>
          <Sprite path="2d/ui/ad/a01" />
        </node>
      </TextButton>
    </Card>
    <TextButton name="CC_buttonClose2" text={LATER} look="White" y={-250} height={60} />
    <TextButton name="CC_buttonClose3" text={LATER} look="White" height={60} />
  </node>
);
