/*
 * Reduces a list of booleans and words to one boolean in a single pass from left to right. An
 * inner list is evaluated first, by recursion, and then counts as one value. Unknown words are
 * logged with their index and skipped.
 */
import { getHost } from '@/engine';
import { format } from '../qv/format';

/** `[a, 'or', b]`, `['not', a, 'and', [b, 'or', c]]`: read from left to right, "and" unless said otherwise. */
export type LogicExpression = (boolean | 'and' | 'or' | 'not' | LogicExpression)[];

export function parseLogicExpressionArray(expression: readonly unknown[]): boolean {
  // Starting from true lets the first value decide under the default "and", and makes an empty
  // list true.
  let result = true;
  let negated = false;
  let operator = '';
  for (const [index, element] of expression.entries()) {
    const value = Array.isArray(element) ? parseLogicExpressionArray(element) : element;
    if (value === 'not') negated = !negated;
    else if (value === 'and' || value === 'or') {
      if (operator) warn(expression, OVERLOAD, index, operator, value);
      operator = value;
    } else if (typeof value === 'string') warn(expression, UNKNOWN, index, value);
    else if (typeof value === 'boolean') {
      // Flips the value only while a "not" is pending: true after "not" is true !== true, so
      // false.
      const truth = value !== negated;
      negated = false;
      result = operator === 'or' ? result || truth : result && truth;
    }
  }
  return result;
}

const OVERLOAD = 'symbol overload index=[%d], origin_symbol=[%s], new_symbol=[%s]';
const UNKNOWN = 'unknown symbol index=[%d], symbol=[%s]';

function warn(expression: readonly unknown[], fault: string, ...details: unknown[]): void {
  const where = format("Tools.parseLogicExpressionArray exp='%s' ", JSON.stringify(expression));
  getHost().log('warn', where + format(fault, ...details));
}
