import { StageType } from '@/framework';
import { StageKindManager } from './StageKindManager';

/** Word games. */
export class mgrStageWordGame extends StageKindManager {
  protected static override readonly kind = StageType.word_game;
  protected static override readonly recordKey = 'mgrStageWordGame';
}
