import { type Manager, provideServices } from '@/framework';
import { provideAbove } from '@/shell/above';
import { mgrAlu } from '@/shell/mgrAlu';
import { mgrCfg } from '@/shell/mgrCfg';
import { mgrCop } from '@/shell/mgrCop';
import { mgrDirector } from '@/shell/mgrDirector';
import { mgrNative } from '@/shell/mgrNative';
import { mgrPool } from '@/shell/mgrPool';
import { mgrRecord } from '@/shell/mgrRecord';
import { mgrSound } from '@/shell/mgrSound';
import { mgrTip } from '@/shell/mgrTip';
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
  // mgrDebug, mgrPlayer, mgrNetwork, mgrShop
  mgrSound,
];

/** Starts every manager and fills in what lower rooms need from higher ones. Once, before anything else. */
export function init(): void {
  for (const manager of MANAGERS) manager.init();
  provideServices({
    screen,
    getUIRoot: mgrDirector.getUIRoot,
    preloadRess: mgrDirector.preloadRess,
    getTableRow: mgrCfg.quietGet,
  });
  provideAbove({ tip: mgrTip });
}
