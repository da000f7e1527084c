/*
 * Builds the shared frame of the two result dialogs and the card that offers a part for watching a
 * video. Names with the CC_ prefix match the fields that both dialog classes bind. The touch mask
 * comes after the children, so it lies over them once a class switches it on.
 */
import { BlockTouches, Label, type PrefabChild, ref, Sprite, Toggle } from '@/engine';
import { Picture } from '@/level/kit/things/Picture';
import { KitAds } from '@/portal/myJs';
import { Card, INK, TextButton } from '@/shell/kit/pieces';

/** The root of both dialogs. */
export const LineDialog = ({ name, children }: { name: string; children: PrefabChild }) => (
  <node name={name}>
    <KitAds />
    {children}
    <node name="CC_nodeTouchMask" width={2400} height={1600} active={false}>
      <BlockTouches />
    </node>
  </node>
);

/**
 * Neither the part icon nor the ad icon has a picture here; both dialogs bind these sprites and
 * pass themselves to a PartOffer.
 */
export const PartOfferGroup = () => (
  <Card name="CC_nodeBtnAdGray" x={-396} y={34} width={212} height={290}>
    <node y={106} width={184} height={30} color={INK}>
      <Label text="Quibby想要新的画笔！" fontSize={20} overflow="shrink" />
    </node>
    <node name="CC_spritePartIcon" y={40} width={90} height={90}>
      <Sprite sizeMode="custom" />
    </node>
    <Picture name="CC_toggleAd" path="2d/ui/common/checkOff" x={-70} y={-32}>
      <Picture name="tick" path="2d/ui/common/checkOn" />
      <Toggle mark={ref('tick')} />
    </Picture>
    <node x={22} y={-32} color={INK}>
      <Label text="观看视频领取" fontSize={20} />
    </node>
    <TextButton name="CC_buttonAd" y={-96} width={140} height={60} look="Yellow">
      <node name="CC_spriteAdIcon" y={3}>
        <Sprite />
      </node>
    </TextButton>
  </Card>
);
