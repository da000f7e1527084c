import { Tools } from '@/framework';

const DIGITS = [1, 2, 3, 4, 5, 6];
/** Per cent of the draws in which the second digit is right, too. */
const SECOND_RIGHT = 80;

const otherThan = (digit: number) => Tools.randomArr(DIGITS.filter((other) => other !== digit))!;

/** What the wheel shows to who has dreamt nothing: it begins so well, and always ends wrong. */
export const riggedDraw = ([first, second, third]: number[]): number[] => [
  first,
  Tools.random(100) <= SECOND_RIGHT ? second : otherThan(second),
  otherThan(third),
];
