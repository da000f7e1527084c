import { ResultCard } from '@/level/dialogs/ResultCard';
import { TextButton } from '@/shell/kit/pieces';
import { LineDialog, Painter, PartOfferGroup } from './pieces';

const buttons = (
  <>
    <TextButton name="CC_buttonClose" width={170} look="Blue" text="返 回" />
    <TextButton name="CC_buttonRestart" width={240} text="重玩" fontSize={34} />
  </>
);

const picture = (
  <Painter backdrop="2d/game/bg/rain" easel="2d/game/line/easelTangle" animation="dismayed" />
);

export const vGameLineFailDialog = (
  <LineDialog name="vGameLineFailDialog">
    <ResultCard end="lost" title="失败" picture={picture} buttons={buttons}>
      <PartOfferGroup />
    </ResultCard>
  </LineDialog>
);
