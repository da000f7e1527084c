/*
 * Brings the game's managers up in one fixed order, then hands some of them on to code that
 * reaches them without an import. The list gives the order; `init` walks it once and only then
 * calls `provideServices` and `provideAbove`. Both ways of starting the game call it after the
 * host is set and before a scene opens. The headless start, which may run many times in one
 * process, empties `Manager._managerInstances` first.
 */
import { type Manager, provideServices } from '@/framework';
import { mgrGame } from '@/level/mgrGame';
import { mgrAchievement } from '@/meta/achievement/mgrAchievement';
import { mgrGuide } from '@/meta/guide/mgrGuide';
import { mgrShop } from '@/meta/shop/mgrShop';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrRole } from '@/player/outfit/mgrRole';
import { mgrStage } from '@/player/progress/mgrStage';
import { stages } from '@/player/progress/stages';
import { provideAbove } from '@/shell/above';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrAdNative } from '@/shell/ads/mgrAdNative';
import { mgrBannerInt } from '@/shell/ads/mgrBannerInt';
import { mgrNativeAdSdk } from '@/shell/ads/mgrNativeAdSdk';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrNative } from '@/shell/bridge/mgrNative';
import { mgrNetwork } from '@/shell/bridge/mgrNetwork';
import { mgrReview } from '@/shell/bridge/mgrReview';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { mgrDebug } from '@/shell/debug/mgrDebug';
import { mgrAlertRouter } from '@/shell/dialogs/mgrAlertRouter';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrPool } from '@/shell/effects/mgrPool';
import { screen } from '@/shell/frame/screen';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrAlu } from '@/shell/tables/mgrAlu';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrCop } from '@/shell/tables/mgrCop';
import { mgrWordFilter } from '@/shell/tables/mgrWordFilter';
import { mgrTip } from '@/shell/tips/mgrTip';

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
  mgrDebug,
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
  ...Object.values(stages),
  mgrGame,
  mgrAchievement,
  mgrGuide,
];

/** Starts every manager and fills in what lower rooms need from higher ones. Once, before anything else. */
export function init(): void {
  // Runs strictly in list order, so a manager can't count here on one that stands further down.
  // The managers from `stages` come between `mgrRole` and `mgrGame`, in the property order of that
  // object.
  for (const manager of MANAGERS) manager.init();
  // Comes after the loop, so on a first start these services are not there yet while a manager's
  // `init` runs. `getUIRoot`, `preloadRess` and `quietGet` are passed as bare functions and must
  // not depend on being called on their manager.
  provideServices({
    screen,
    getUIRoot: mgrDirector.getUIRoot,
    preloadRess: mgrDirector.preloadRess,
    getTableRow: mgrCfg.quietGet,
    nodePool: mgrPool,
    statistics: mgrSdk,
  });
  // Whole managers go over here, so calls through them keep their `this`.
  provideAbove({
    tip: mgrTip,
    game: mgrGame,
    player: mgrPlayer,
    stage: mgrStage,
    stageKinds: stages,
    role: mgrRole,
    guide: mgrGuide,
  });
}
