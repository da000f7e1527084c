import { StageType } from '@/framework';
import { StageKindManager } from './StageKindManager';

/** Suitcases to pack. */
export class mgrStagePuzzle extends StageKindManager {
  protected static override readonly kind = StageType.puzzle;
  protected static override readonly recordKey = 'mgrStagePuzzle';
}
