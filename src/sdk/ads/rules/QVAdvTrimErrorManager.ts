import { QVConfig } from '../../core/config/QVConfig';
import { QVConsts } from '../../core/consts/QVConsts';
import { sdk } from '../../core/run';
import { QVLog } from '../../core/services/QVLog';
import { type Fields, isTable, memberOf } from '../../core/tools/values';
import type { AdError } from '../adTypes';
import { QVErrorRuleItem } from './QVErrorRuleItem';

const FALLBACK = QVConsts.ADV_FAIL_TIP_NOAD;

const trimRules = new Map<string, QVErrorRuleItem>();

function ruleOf(key: string): QVErrorRuleItem {
  if (!trimRules.has(key)) trimRules.set(key, new QVErrorRuleItem(key));
  return trimRules.get(key)!;
}

/** Turns a channel's error into words that a player can do something with. */
export class QVAdvTrimErrorManager {
  static trimErrMessage(msg: string, error: AdError | null): string {
    if (!error) return msg || FALLBACK;
    const text = QVConfig.getNumber('i_sdk_trim_adv_err_switch') ? lookUp(error) : FALLBACK;
    return text ? `${text} ${error.code || error.errCode}` : msg || FALLBACK;
  }

  /** Walks rules and data down side by side, to the first text. Empty when there is none; throws at a broken table. */
  static getCustomMsgFromRules(node: unknown, data: unknown): string {
    if (typeof node !== 'object') return typeof node === 'string' ? node : '';
    const rules = Object.keys(node as Fields).map(ruleOf);
    if (!data) return '';
    const wildcardLast = [false, true].flatMap((bWild) =>
      rules.filter(({ isWildcard }) => isWildcard === bWild),
    );
    for (const rule of wildcardLast) {
      for (const key of isTable(data) ? Object.keys(data) : [data]) {
        if (!rule.complianceTheRules(key, data)) continue;
        const text = this.getCustomMsgFromRules(
          memberOf(node, rule.ruleString),
          memberOf(data, String(key)),
        );
        if (text) return text;
      }
    }
    return '';
  }
}

function lookUp(error: AdError): string {
  const table = QVConfig.get('t_sdk_trim_adv_err_object');
  const byChannel = { [sdk().channelInfo.channelName]: error };
  try {
    return QVAdvTrimErrorManager.getCustomMsgFromRules(table, byChannel);
  } catch {
    QVLog.console.error('QVAdvTrimErrorManager:错误整理报错-------------请检查配置');
    QVLog.console.error('QVAdvTrimErrorManager:errJson：', table);
    QVLog.console.error('QVAdvTrimErrorManager:channelNameErrJson：', byChannel);
    return '';
  }
}
