import { CountedTrigger } from '@/level/components/CountedTrigger';
import { mgrSdk } from '@/shell/bridge/mgrSdk';

/** Counts in the statistics how many climbers get here. */
export class GameBodyStatistics extends CountedTrigger {
  statisticsId = 0;
  override count = 1;

  override _answer(): void {
    mgrSdk.statisCommonEvent(String(this.statisticsId), '到达');
  }
}
