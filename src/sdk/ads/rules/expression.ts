/* The rules of the show list, such as "datypevideo.sc<3&&dtid视频.fc==0". They come from afar, so they are read, never run. */

interface Operator {
  /** Higher binds tighter; equals apply from left to right. */
  precedence: number;
  apply(left: number, right: number): number | boolean;
}

const OPERATORS = new Map<string, Operator>([
  ['*', { precedence: 3, apply: (a, b) => a * b }],
  ['/', { precedence: 3, apply: (a, b) => a / b }],
  ['+', { precedence: 2, apply: (a, b) => a + b }],
  ['-', { precedence: 2, apply: (a, b) => a - b }],
  ['>=', { precedence: 1, apply: (a, b) => a >= b }],
  ['>', { precedence: 1, apply: (a, b) => a > b }],
  ['<=', { precedence: 1, apply: (a, b) => a <= b }],
  ['<', { precedence: 1, apply: (a, b) => a < b }],
  ['==', { precedence: 0, apply: (a, b) => a === b }],
  ['!=', { precedence: 0, apply: (a, b) => a !== b }],
  ['&&', { precedence: -1, apply: (a, b) => a && b }],
  ['||', { precedence: -1, apply: (a, b) => a || b }],
]);

/** Characters. */
const LONGEST = 1000;

const precedenceOf = (sign: string) => OPERATORS.get(sign)!.precedence;

/** The operator that ends at `end`, if anything stands to the left of it. */
function operatorAt(text: string, end: number): string | undefined {
  const starts = [end - 1, end].filter((start) => start > 0);
  return starts.map((start) => text.slice(start, end + 1)).find((sign) => OPERATORS.has(sign));
}

/** Operands and operators in the order of working them off: the right operand, the left one, their operator. */
function trimCalcExp(text: string): string[] {
  const output: string[] = [];
  const waiting: string[] = [];
  let operand = '';
  let depth = 0;
  let groupEnd = 0;
  for (let i = text.length - 1; i >= 0; i--) {
    if (text[i] === ')') {
      if (depth++ === 0) groupEnd = i;
    } else if (text[i] === '(') {
      if (--depth === 0) output.push(...trimCalcExp(text.slice(i + 1, groupEnd)));
    } else if (depth === 0) {
      const sign = operatorAt(text, i);
      if (!sign) {
        operand = text[i] + operand;
        continue;
      }
      output.push(operand);
      operand = '';
      while (waiting.length && precedenceOf(waiting[0]) > precedenceOf(sign))
        output.push(waiting.shift()!);
      waiting.unshift(sign);
      i -= sign.length - 1;
    }
  }
  return [...output, operand, ...waiting].filter((token) => token);
}

/**
 * Whether a rule holds; an empty one does. Throws at what is no text, or too long a one.
 * @param read gives the count for a counter's name, and any other operand as it is
 */
export function holds(rule: unknown, read: (operand: string) => string | number): boolean {
  if (typeof rule !== 'string' || rule.length > LONGEST) throw new Error('This is no rule.');
  const tokens = trimCalcExp(rule.replace(/\s/g, ''));
  const values: unknown[] = [];
  for (const token of tokens) {
    const operator = OPERATORS.get(token);
    values.push(
      operator ? operator.apply(Number(values.pop()), Number(values.pop())) : read(token),
    );
  }
  return !tokens.length || !!values[0];
}
