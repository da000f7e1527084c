/*
 * Lays out the common card of the video offers: a ribbon, a panel with a swaying picture beside
 * the text, and two buttons. After their CC_ prefix, the names of title, buttons and ad icon are
 * those of the fields that VideoOffer binds, so both sides must be renamed together.
 */
import { Label, Layout, type PrefabChild, Sprite } from '@/engine';
import { Lively } from '@/level/kit';
import { KitAds } from '@/portal/myJs';
import { Card, edges, INK, Ribbon, TextButton } from '@/shell/kit/pieces';

interface OfferProps {
  title: string;
  text: string;
  /** What can be had. */
  picture: string;
  /**
   * Enlarges small pictures: the climber's energy icon uses 1.8.
   */
  pictureScale?: number;
  adText?: string;
  closeText?: string;
  /**
   * Stands last in the card and is placed relative to it, as the video counter of
   * vEnergyLimitlessDialog is.
   */
  children?: PrefabChild;
}

/** The card of every offer for a video: what there is to have, no and yes. */
export const OfferCard = ({
  title,
  text,
  picture,
  pictureScale = 1,
  adText = '解锁',
  closeText = '放弃',
  children,
}: OfferProps) => (
  <Card width={580} height={380}>
    <KitAds />
    <Ribbon name="CC_labelTitle" text={title} y={186} width={400} />
    <node y={22} width={520} height={190}>
      <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
      <node x={-158} y={2} scale={pictureScale}>
        <node name="CC_spriteOffer">
          <Sprite path={picture} />
        </node>
        <Lively sway={7} period={1.8} />
      </node>
      <node name="CC_labelText" x={78} width={300} height={150} color={INK}>
        <Label text={text} fontSize={30} lineHeight={42} overflow="shrink" />
      </node>
    </node>
    <node name="buttons" y={-126} width={520} height={76}>
      <Layout gapX={42} align="center" />
      <TextButton name="CC_buttonClose" look="Blue" text={closeText} />
      <TextButton name="CC_buttonAd" labelName="CC_labelAd" text={adText}>
        <node name="CC_spriteAdIcon" x={90} y={32}>
          <Sprite path="2d/ui/ad/a01" />
        </node>
      </TextButton>
    </node>
    {children}
  </Card>
);
