import { getHost } from '@/engine';
import { Manager } from '@/framework';
import { numberOrText, OPERATOR_HANDLERS } from './aluOperators';
import { mgrCfg } from './mgrCfg';
import { mgrCop } from './mgrCop';

type CheckData = Record<string, number | string>;

/** Says whether a named condition of the table `alu_db` holds. */
export class mgrAlu extends Manager {
  static readonly OPERATOR_HANDLERS = OPERATOR_HANDLERS;

  /** No id, no condition: that passes. A row that nobody knows fails; a comparison that nobody knows doesn't count. */
  static check(id?: string | null): boolean {
    if (!id) return true;
    const row = mgrCfg.get_from_alu_db(id);
    if (!row) return false;
    const data = mgrAlu.calcCheckData();
    let result = true;
    for (const { bLogicOr, key, operator, value } of row.conditions) {
      const compare = OPERATOR_HANDLERS[operator];
      if (!compare) {
        getHost().log('warn', 'mgrAlu.check unknown operator', operator);
        continue;
      }
      const holds = compare(data[key], value);
      result = bLogicOr ? result || holds : result && holds;
    }
    return result;
  }

  static checkIds(ids: readonly string[]): boolean {
    return ids.every((id) => mgrAlu.check(id));
  }

  /** What conditions may ask for: a few facts, and all remote values, which win. */
  static calcCheckData(): CheckData {
    const data: CheckData = {
      payChannel: mgrAlu.getCheckPayChannel(),
      platform: mgrAlu.getCheckPlatform(),
      stageProgress: 0,
    };
    for (const [key, value] of Object.entries(mgrCop.getCops()))
      data[key] = numberOrText(String(value));
    return data;
  }

  static getCheckPayChannel(): string {
    return 'unknown';
  }

  static getCheckPlatform(): string {
    return 'unknown';
  }
}
