/*
 * Uses the inherited rules unchanged: stage 1 is open, and winning a stage opens the next.
 */
import { StageType } from '@/framework';
import { StageKindManager } from './StageKindManager';

/** The hardest levels. */
export class mgrStageDifficulty extends StageKindManager {
  protected static override readonly kind = StageType.difficulty;
  protected static override readonly recordKey = 'mgrStageDifficulty';
}
