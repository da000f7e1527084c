/*
 * Gives the shared ad view a white paint, one order below TOP_Z_INDEX.
 */
import { TOP_Z_INDEX, WHITE } from '@/engine';
import { QVAdViewBase } from './QVAdViewBase';

export class QVInterView extends QVAdViewBase {
  readonly name = 'QVInterView';
  protected readonly _order = TOP_Z_INDEX - 1;
  protected readonly _paint = WHITE;
}
