/*
 * Lays out the dialog of a won line stage with every button that it may need, including
 * alternatives for the same action. Which of them show is decided at run time by _arrangeButtons
 * in the dialog class, so they are not meant to be visible together.
 */
import { Label, Sprite } from '@/engine';
import { ResultCard } from '@/level/dialogs/ResultCard';
import { StageWindow } from '@/level/dialogs/StageWindow';
import { TextButton } from '@/shell/kit/pieces';
import { LineDialog, PartOfferGroup } from './pieces';

const buttons = (
  <>
    <TextButton name="CC_buttonClose" width={170} look="Blue" text="返 回" />
    <TextButton name="CC_buttonClose2" width={140} look="Blue" text="返 回" />
    <TextButton name="CC_buttonNext" width={240} text="下一关" fontSize={34}>
      <node name="CC_nodeEnergyCost" x={100} y={28} width={38} height={38}>
        <Sprite path="2d/ui/common/icon_energy" />
        <node name="CC_labelEnergyCost" x={28}>
          <Label text="-1" fontSize={24} outlineWidth={3} />
        </node>
      </node>
    </TextButton>
    <node name="CC_nodeBtnNative" width={170} height={72}>
      <TextButton name="CC_buttonNative" width={170} look="Purple" text="查看广告" />
    </node>
    <TextButton name="CC_buttonShare" width={190} look="Yellow" text="炫耀一下" />
  </>
);

/**
 * The third close button stands outside the card, since its class computes its y from the height
 * of the screen and not from the card.
 */
export const vGameLineSucDialog = (
  <LineDialog name="vGameLineSucDialog">
    <ResultCard end="won" title="过关" picture={<StageWindow />} buttons={buttons}>
      <PartOfferGroup />
    </ResultCard>
    <TextButton name="CC_buttonClose3" width={240} text="下一关" fontSize={34} />
  </LineDialog>
);
