/*
 * Gives the shared ad view the top order and a yellow paint.
 */
import { color, TOP_Z_INDEX } from '@/engine';
import { QVAdViewBase } from './QVAdViewBase';

export class QVBannerView extends QVAdViewBase {
  readonly name = 'BannerView';
  protected readonly _order = TOP_Z_INDEX;
  protected readonly _paint = color(255, 255, 0);
}
