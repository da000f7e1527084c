import { QVConfig } from '../core/config/QVConfig';
import { fieldsOf, textOf, toArray } from '../core/tools/values';
import type { ShowData } from './adTypes';

function groupOf(advId: string): [id: string, group: unknown] | undefined {
  const groups = Object.entries(fieldsOf(QVConfig.get('s_sdk_adv_info')));
  return groups.find(([, info]) => toArray(fieldsOf(info).group).includes(advId));
}

export const searchAdvGroupIdByAdvId = (advId: string): string => groupOf(advId)?.[0] ?? '';
export const searchAdvTypeByAdvId = (advId: string): string =>
  textOf(fieldsOf(groupOf(advId)?.[1]).type);

/** What statistics know of one request for an ad. */
export class QVAdvItem {
  readonly advId: string;
  readonly tag: string;
  /** What the slot is meant for; `showAdvType` is what it was filled with. */
  readonly advType: string;
  readonly advGroupId: string;
  showAdvType = '';
  statisChannelName = '';
  statisSdkAdvId = '';
  statisNativeAdTitle = '';

  constructor({ advId, tag }: ShowData) {
    this.advId = textOf(advId);
    this.tag = textOf(tag);
    this.advType = searchAdvTypeByAdvId(this.advId);
    this.advGroupId = searchAdvGroupIdByAdvId(this.advId);
  }
}
