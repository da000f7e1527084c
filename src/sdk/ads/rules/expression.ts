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

const precedenceOf = (sign: string) => OPERATORS.get(sign)!.precedence;

/** The operator that ends at `end`, if anything stands to the left of it, also within its parentheses. */
function operatorAt(text: string, end: number, bWithin: boolean): string | undefined {
  const isFirst = (i: number) => i <= 0 || (bWithin && text[i - 1] === '(');
  const starts = [end - 1, end].filter((start) => !isFirst(start));
  return starts.map((start) => text.slice(start, end + 1)).find((sign) => OPERATORS.has(sign));
}

/** What stands between two parentheses, as far as it has been read. */
class Group {
  operand = '';
  /** Operators that have yet to find their place, the latest last. */
  readonly waiting: string[] = [];

  constructor(readonly outputStart: number) {}
}

/**
 * Operands and operators in the order of working them off: the right operand, the left one, their operator. Goes through
 * the text once, however long it is and however deep its parentheses.
 */
function trimCalcExp(text: string): string[] {
  const output: string[] = [];
  const groups = [new Group(0)];
  let unmatched = 0;
  for (let i = text.length - 1; i >= 0; i--) {
    const group = groups[groups.length - 1];
    if (text[i] === ')') {
      if (unmatched) unmatched--;
      else groups.push(new Group(output.length));
    } else if (text[i] === '(') {
      if (groups.length === 1) unmatched++;
      else finish(groups.pop()!, output);
    } else if (!unmatched) {
      const sign = operatorAt(text, i, groups.length > 1);
      if (sign) {
        takeOperator(group, sign, output);
        i -= sign.length - 1;
      } else group.operand = text[i] + group.operand;
    }
  }
  // A group that never opens says nothing.
  if (groups.length > 1) output.length = groups[1].outputStart;
  finish(groups[0], output);
  return output.filter((token) => token);
}

function takeOperator(group: Group, sign: string, output: string[]): void {
  const { waiting } = group;
  output.push(group.operand);
  group.operand = '';
  while (waiting.length && precedenceOf(waiting[waiting.length - 1]) > precedenceOf(sign))
    output.push(waiting.pop()!);
  waiting.push(sign);
}

function finish({ operand, waiting }: Group, output: string[]): void {
  output.push(operand);
  while (waiting.length) output.push(waiting.pop()!);
}

/**
 * Whether a rule holds; an empty one does. Throws at what is no text.
 * @param read gives the count for a counter's name, and any other operand as it is
 */
export function holds(rule: unknown, read: (operand: string) => string | number): boolean {
  if (typeof rule !== 'string') throw new Error('This is no rule.');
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
