import { QVLog } from '../../core/services/QVLog';
import { isAbsent, memberOf } from '../../core/tools/values';

const OPERAND = /this\.[\w$]+|[+-]?\d+(?:\.\d+)?(?:e[+-]?\d+)?|"[^"]*"|'[^']*'|true|false|null/
  .source;
const COMPARISON = new RegExp(`^(${OPERAND})(===|!==|==|!=|<=|>=|<|>)(${OPERAND})$`);
const WORDS: Record<string, unknown> = { true: true, false: false, null: null };

const areTexts = (a: unknown, b: unknown) => typeof a === 'string' && typeof b === 'string';

function areAlike(a: unknown, b: unknown): boolean {
  if (isAbsent(a) || isAbsent(b)) return isAbsent(a) && isAbsent(b);
  return areTexts(a, b) ? a === b : Number(a) === Number(b);
}

/** Below 0 when `a` comes first; no number when the two have no order. */
function order(a: unknown, b: unknown): number {
  if (!areTexts(a, b)) return Number(a) - Number(b);
  return a === b ? 0 : String(a) < String(b) ? -1 : 1;
}

const OPERATORS: Record<string, (a: unknown, b: unknown) => boolean> = {
  '===': (a, b) => a === b,
  '!==': (a, b) => a !== b,
  '==': areAlike,
  '!=': (a, b) => !areAlike(a, b),
  '<=': (a, b) => order(a, b) <= 0,
  '>=': (a, b) => order(a, b) >= 0,
  '<': (a, b) => order(a, b) < 0,
  '>': (a, b) => order(a, b) > 0,
};

function read(operand: string, record: unknown): unknown {
  if (operand.startsWith('this.')) return memberOf(record, operand.slice('this.'.length));
  if (/^["']/.test(operand)) return operand.slice(1, -1);
  return operand in WORDS ? WORDS[operand] : Number(operand);
}

/** Judges a text like "this.errCode==1001" by a record. It looks like code, but nothing of it is ever run. */
export function comparisonHolds(text: string, record: unknown): boolean {
  const [, left, operator, right] = COMPARISON.exec(text) ?? [];
  if (operator) return OPERATORS[operator](read(left, record), read(right, record));
  QVLog.console.log('QVErrorRuleItem: this is no comparison:', text);
  return false;
}
