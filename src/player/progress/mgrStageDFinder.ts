/*
 * Ties the inherited progress keeping to the dfinder kind and a record of its own.
 */
import { StageType } from '@/framework';
import { StageKindManager } from './StageKindManager';

/** Find the differences. All stages are open. */
export class mgrStageDFinder extends StageKindManager {
  protected static override readonly kind = StageType.dfinder;
  protected static override readonly recordKey = 'mgrStageDFinder';

  protected static override unlockReached(): void {
    // `loadRecord` has already added infos for new table rows, so those open too.
    for (const info of Object.values(this._stageInfos)) info.bUnlock = true;
  }
}
