import { QVConfig } from '../../core/config/QVConfig';
import { memberOf, textOf } from '../../core/tools/values';
import type { ShowData } from '../adTypes';

/** Names the place in the game where an ad is asked for. */
export const tagOf = ({ tag, advId }: ShowData): string => textOf(tag || advId);

/** The layout for a name from one of the configuration's tables; "*" there stands for all names. */
export function layoutIn(tableKey: string, name: string): unknown {
  const table = QVConfig.get(tableKey);
  return memberOf(table, name) ?? memberOf(table, '*');
}
