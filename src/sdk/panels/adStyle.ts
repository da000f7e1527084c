import { fieldsOf, numberOf } from '../core/tools/values';
import type { AdStyle } from './IMCPanel';

export const BANNER_STYLE: AdStyle = { x: 0.5, y: 0, width: 1, height: 1 };
export const EMBEDDED_STYLE: AdStyle = { x: 0.5, y: 0.5, width: 0.4, height: 0.2 };

/** Reads a layout from outside; what is no number in it comes from the usual style. */
export function styleOf(layout: unknown, usual: AdStyle, limit = (n: number) => n): AdStyle {
  const read = (name: keyof AdStyle) => limit(numberOf(fieldsOf(layout)[name], usual[name]));
  return { x: read('x'), y: read('y'), width: read('width'), height: read('height') };
}
