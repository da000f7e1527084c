import { StageType, Tools } from '@/framework';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrCop } from '@/shell/tables/mgrCop';
import { FOR_A_VIDEO, isOwned, PART_VIDEO, partsOfType } from '../outfit/parts';
import type { StageRow } from './rows';
import { StageKindManager } from './StageKindManager';

/** Line drawing. */
export class mgrStageLine extends StageKindManager {
  protected static override readonly kind = StageType.line;
  protected static override readonly recordKey = 'mgrStageLine';
  protected static override readonly endRoom = 'map3998';

  /** When a part was last offered, in epoch seconds. */
  private static _lastAlertTime = 0;

  protected static override isCounted(row: StageRow): boolean {
    return row.type === 1;
  }

  /** Lets the player try on a part at the start of a stage, now and then. */
  static tryAlertPart(stageId: number): void {
    if (Tools.random(100) > mgrCop.getNumberValue('alert_part_ratio')) return;
    if (Tools.timeSince(mgrStageLine._lastAlertTime) < mgrCop.getNumberValue('alert_part_cd'))
      return;
    if (!mgrAd.preCheckAdNoCd(PART_VIDEO)) return;
    const offers = (mgrCfg.get_from_stage_line_db(stageId)?.alertPartInfo ?? [])
      .map(([partType, weight]) => ({ partIds: missingParts(partType), weight }))
      .filter(({ partIds }) => partIds.length);
    const partId = Tools.randomArr(Tools.calcWheelTarget(offers, 'weight')?.partIds);
    if (!partId) return;
    mgrDirector.openDialog('vPartTrialDialog', { partId });
    mgrStageLine._lastAlertTime = Tools.time();
  }
}

/** Those that can be had for a video. */
const missingParts = (partType: number): number[] =>
  partsOfType(partType)
    .filter((part) => part.source === FOR_A_VIDEO && !isOwned(part))
    .map(({ id }) => id);
