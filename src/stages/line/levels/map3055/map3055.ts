import { BeeLevel } from '@/stages/line/kit';

/** The islands beside the pillar rise and sink, and carry no dome. A narrow sleeve needs only his head. */
export class map3055 extends BeeLevel {
  override advice = '两边的岛可靠不住';
}
