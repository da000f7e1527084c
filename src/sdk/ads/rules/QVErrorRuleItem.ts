import { QVLog } from '../../core/services/QVLog';
import { canRunAway } from './canRunAway';
import { comparisonHolds } from './comparison';

export const QVErrorRuleLogic = { ordinary: 0, or: 1, with: 2, error: 3 } as const;

/** One key of the failure texts: "*", a name, a number, /a pattern/ or a comparison; or a chain of them by "||" or by "&&". */
export class QVErrorRuleItem {
  logic: number = QVErrorRuleLogic.error;
  /** The leaf, where it is no chain. */
  rule: string | null = null;
  rules: QVErrorRuleItem[] = [];

  constructor(readonly ruleString: string) {
    this.initWithRule(ruleString.replace(/\s/g, ''));
  }

  get isWildcard(): boolean {
    return this.rule === '*';
  }

  private initWithRule(text: string): void {
    const { operands, operators } = splitChain(text);
    const [first] = operands;
    // A chain of both kinds needs parentheses to say what it means.
    if (operators.size > 1) return;
    if (operators.size) {
      this.logic = operators.has('||') ? QVErrorRuleLogic.or : QVErrorRuleLogic.with;
      this.rules = operands.map((operand) => new QVErrorRuleItem(operand));
    } else if (first && closingsOf(first).get(0) === first.length - 1) {
      this.initWithRule(first.slice(1, -1));
    } else if (first) {
      this.logic = QVErrorRuleLogic.ordinary;
      this.rule = first;
    }
  }

  /** @param record what comparisons read their members from */
  complianceTheRules(key: unknown, record: unknown): boolean {
    const holds = (rule: QVErrorRuleItem) => rule.complianceTheRules(key, record);
    if (this.logic === QVErrorRuleLogic.or) return this.rules.some(holds);
    if (this.logic === QVErrorRuleLogic.with) return this.rules.every(holds);
    return this.judgmentStandard(key, record);
  }

  /** Throws at a pattern that is none. */
  judgmentStandard(key: unknown, record: unknown): boolean {
    const leaf = this.rule;
    if (leaf === null) return false;
    if (this.isWildcard || key === (typeof key === 'number' ? Number(leaf) : leaf)) return true;
    const pattern = /^\/(.+)\/$/.exec(leaf)?.[1];
    if (!pattern) return /[=<>]/.test(leaf) && comparisonHolds(leaf, record);
    const search = new RegExp(pattern);
    if (!canRunAway(pattern)) return search.test(String(key));
    QVLog.console.warn('QVErrorRuleItem: this pattern could hold up the page:', pattern);
    return false;
  }
}

/** Where each parenthesis is closed, by where it opens; without those that never are. */
function closingsOf(text: string): Map<number, number> {
  const open: number[] = [];
  const closings = new Map<number, number>();
  for (let i = 0; i < text.length; i++) {
    if (text[i] === '(') open.push(i);
    if (text[i] === ')' && open.length) closings.set(open.pop()!, i);
  }
  return closings;
}

/** Operators count outside parentheses only; there, a lone "|" or "&" is dropped. */
function splitChain(text: string): { operands: string[]; operators: Set<string> } {
  const operands: string[] = [];
  const operators = new Set<string>();
  const closings = closingsOf(text);
  let operand = '';
  for (let i = 0; i < text.length; i++) {
    if (text[i] !== '|' && text[i] !== '&') {
      const end = closings.get(i) ?? i;
      operand += text.slice(i, end + 1);
      i = end;
    } else if (text[i + 1] === text[i]) {
      operators.add(text[i] + text[++i]);
      operands.push(operand);
      operand = '';
    }
  }
  return { operands: operand ? [...operands, operand] : operands, operators };
}
