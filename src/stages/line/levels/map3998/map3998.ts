import { LineLevel } from '@/stages/line/kit';

/** The room behind the last line stage: nothing to win, and all the time in the world to draw. */
export class map3998 extends LineLevel {
  override complaint = '';
  override waitTime = -1;
}
