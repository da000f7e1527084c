import type { PanelItem } from '../../../panels/IMCPanel';
import { sdk } from '../../run';
import { area, label, NEW_LINE } from '../items';
import { listOf } from './common';

/** All that the game is told of the channel. */
export function channelSection(): PanelItem[] {
  const told = listOf(sdk().channelInfo.toResponseData());
  return [NEW_LINE, label('渠道信息:'), NEW_LINE, area(told), NEW_LINE];
}
