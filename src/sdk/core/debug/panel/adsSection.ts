import { LIMITED_TYPES } from '../../../ads/AdvLimits';
import type { PanelItem } from '../../../panels/IMCPanel';
import { sdk } from '../../run';
import { dateOf, formatDate } from '../../tools/time';
import { label, NEW_LINE } from '../items';

/** What holds each type of ad back. */
export function adsSection(): PanelItem[] {
  const lines = [
    '广告cd限制:',
    ...LIMITED_TYPES.map(coolDownOf),
    '广告次数限制:',
    ...LIMITED_TYPES.map(dailyLimitOf),
  ];
  return [NEW_LINE, ...lines.flatMap((line) => [label(line), NEW_LINE])];
}

function coolDownOf(type: string): string {
  const { limits } = sdk().advManager;
  const cd = limits.getAdvTypeCd(type);
  const last = limits.getAdvTypeLastTriggerTimeLog().get(type);
  const rule = cd > 0 ? `CD${Math.trunc(cd / 1000)}秒` : '未配置CD';
  return `${type}: ${rule} ${last ? `触发时间：${formatDate(dateOf(last), 'HH:mm:ss')}` : '未触发'}`;
}

function dailyLimitOf(type: string): string {
  const { limits } = sdk().advManager;
  const limit = limits.getAdvTypeDailyLimit(type);
  const count = limits.getDailyCount(type);
  const rule = limit > 0 ? `日限制${limit}次` : '未配置次数限制';
  return `${type}: ${rule} ${count > 0 ? `今日已触发${count}次` : '未触发'}`;
}
