/*
 * Runs the inherited progress keeping on the mirror kind, with a special last level.
 */
import { StageType } from '@/framework';
import { StageKindManager } from './StageKindManager';

/** The mirror world. */
export class mgrStageMirror extends StageKindManager {
  protected static override readonly kind = StageType.mirror;
  protected static override readonly recordKey = 'mgrStageMirror';
  /**
   * Played for the highest counted stage in place of its row's `mapName`.
   */
  protected static override readonly endRoom = 'map998';
}
