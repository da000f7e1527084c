import { StageType } from '@/framework';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { hoursSinceEpoch } from './passRates';
import { StageKindManager } from './StageKindManager';

/** Yarn to untangle. */
export class mgrStagePointLine extends StageKindManager {
  protected static override readonly kind = StageType.point_line;
  protected static override readonly recordKey = 'mgrStagePointLine';

  /** Today's share of players who have won the current stage, in percent. */
  static getPassPercent(): number {
    const rate = mgrCfg.get_from_stage_pointline_db(this._curStageId)?.rate ?? [];
    return rate[Math.ceil(hoursSinceEpoch() / 24) % rate.length] ?? 0;
  }
}
