/*
 * Lays out the dialog of a lost line stage: a ResultCard takes the picture and the buttons as
 * props and the part offer as its child, all inside LineDialog, which adds the ads and the touch
 * mask.
 */
import { Skeleton } from '@/engine';
import { ResultCard } from '@/level/dialogs/ResultCard';
import { Picture } from '@/level/kit/things/Picture';
import { Dressed } from '@/player/outfit/Dressed';
import { TextButton } from '@/shell/kit/pieces';
import { LineDialog, PartOfferGroup } from './pieces';

const buttons = (
  <>
    <TextButton name="CC_buttonClose" width={170} look="Blue" text="返 回" />
    <TextButton name="CC_buttonRestart" width={240} text="重玩" fontSize={34} />
  </>
);

/** The hero in his outfit, and what he has painted. */
const picture = (
  <>
    <Picture path="2d/game/bg/rain" y={-4} scale={0.58} />
    <Picture path="2d/game/ground/ground640" y={-72} width={540} height={280} anchorY={1} />
    <Picture path="2d/game/line/easelTangle" x={-110} y={-78} anchorY={0} />
    <node x={70} y={-74} scale={1.2}>
      <Skeleton path="skeleton/quibbet" animation="dismayed" />
      <Dressed />
    </node>
  </>
);

/**
 * The root's name is also the last part of the resource name that the dialog class returns, so the
 * two must change together.
 */
export const vGameLineFailDialog = (
  <LineDialog name="vGameLineFailDialog">
    <ResultCard end="lost" title="失败" picture={picture} buttons={buttons}>
      <PartOfferGroup />
    </ResultCard>
  </LineDialog>
);
