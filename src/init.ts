import { type Manager, provideServices } from '@/framework';
import { mgrGame } from '@/level/mgrGame';
import { wardrobe } from '@/level/outfit';
import { stages } from '@/level/stages';
import { mgrAchievement } from '@/meta/achievement/mgrAchievement';
import { mgrGuide } from '@/meta/guide/mgrGuide';
import { mgrPlayer } from '@/meta/mgrPlayer';
import { mgrRole } from '@/meta/outfit/mgrRole';
import { mgrStage } from '@/meta/progress/mgrStage';
import { stageManagers } from '@/meta/progress/stageManagers';
import { mgrShop } from '@/meta/shop/mgrShop';
import { provideAbove } from '@/shell/above';
import { announceKeys } from '@/shell/keyMessages';
import { mgrAd } from '@/shell/mgrAd';
import { mgrAdNative } from '@/shell/mgrAdNative';
import { mgrAlertRouter } from '@/shell/mgrAlertRouter';
import { mgrAlu } from '@/shell/mgrAlu';
import { mgrBannerInt } from '@/shell/mgrBannerInt';
import { mgrCfg } from '@/shell/mgrCfg';
import { mgrChannel } from '@/shell/mgrChannel';
import { mgrCop } from '@/shell/mgrCop';
import { mgrDirector } from '@/shell/mgrDirector';
import { mgrNative } from '@/shell/mgrNative';
import { mgrNativeAdSdk } from '@/shell/mgrNativeAdSdk';
import { mgrNetwork } from '@/shell/mgrNetwork';
import { mgrPool } from '@/shell/mgrPool';
import { mgrRecord } from '@/shell/mgrRecord';
import { mgrReview } from '@/shell/mgrReview';
import { mgrSdk } from '@/shell/mgrSdk';
import { mgrSound } from '@/shell/mgrSound';
import { mgrTip } from '@/shell/mgrTip';
import { mgrVideoRecorder } from '@/shell/mgrVideoRecorder';
import { mgrWordFilter } from '@/shell/mgrWordFilter';
import { screen } from '@/shell/screen';

/**
 * In the order in which they start and load. Tables come first, then the record: whoever follows may read both
 * in its `onLoad`. Nobody may read them, or any text, in its `init`.
 */
const MANAGERS: (typeof Manager)[] = [
  mgrCfg,
  mgrRecord,
  mgrDirector,
  mgrPool,
  mgrTip,
  mgrWordFilter,
  mgrCop,
  mgrAlu,
  mgrNative,
  // mgrDebug
  mgrPlayer,
  mgrNetwork,
  mgrShop,
  mgrSound,
  mgrSdk,
  mgrAd,
  mgrNativeAdSdk,
  mgrAdNative,
  mgrBannerInt,
  mgrVideoRecorder,
  mgrAlertRouter,
  mgrChannel,
  mgrReview,
  mgrRole,
  ...Object.values(stageManagers),
  mgrGame,
  mgrAchievement,
  mgrGuide,
];

/** Starts every manager and fills in what lower rooms need from higher ones. Once, before anything else. */
export function init(): void {
  for (const manager of MANAGERS) manager.init();
  provideServices({
    screen,
    getUIRoot: mgrDirector.getUIRoot,
    preloadRess: mgrDirector.preloadRess,
    getTableRow: mgrCfg.quietGet,
    nodePool: mgrPool,
    statistics: mgrSdk,
  });
  provideAbove({
    tip: mgrTip,
    game: mgrGame,
    player: mgrPlayer,
    stage: mgrStage,
    role: mgrRole,
    guide: mgrGuide,
  });
  wardrobe.getRolePart = mgrRole.getRolePart;
  Object.assign(stages, stageManagers satisfies typeof stages);
  mgrRecord.askWhichRecord = askWhichRecord;
  announceKeys();
}

/** A guest has logged in whose progress here differs from what the server keeps. */
function askWhichRecord(answer: (bServer: boolean) => void): void {
  const question = '云端有另一份游戏进度，\n要继续哪一份？';
  mgrTip.alertPrompt2(
    '提示',
    question,
    '本机进度',
    '云端进度',
    () => answer(false),
    () => answer(true),
  );
}
