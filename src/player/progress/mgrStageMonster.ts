/*
 * Keeps this kind's progress under its own record key, by the inherited rules.
 */
import { StageType } from '@/framework';
import { StageKindManager } from './StageKindManager';

/** Levels with pranksters. */
export class mgrStageMonster extends StageKindManager {
  protected static override readonly kind = StageType.monster;
  protected static override readonly recordKey = 'mgrStageMonster';
}
