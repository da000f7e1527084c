/*
 * Supplies just a kind and a record key; loading, unlocking and saving are inherited.
 */
import { StageType } from '@/framework';
import { StageKindManager } from './StageKindManager';

/** Levels with girls in them. */
export class mgrStageGirl extends StageKindManager {
  protected static override readonly kind = StageType.girl;
  protected static override readonly recordKey = 'mgrStageGirl';
}
