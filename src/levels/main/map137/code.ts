/** What opens the safe, and hangs behind the cabinets from left to right. */
export const CODE = [7, 2, 9, 4];

/** Which of them hangs upside down. */
export const UPSIDE_DOWN = 2;

/** What somebody types who takes them as they hang. */
const AS_SEEN = [7, 2, 6, 4];
/** 我爱你 and 一生一世, as everybody types them sooner or later. */
const SWEET = /^520|^1314$/;
/** What the safe thinks of other codes, the last one again and again. */
const REPLIES = ['别瞎猜，\n密码就在墙上', '从左到右，\n一幅一个数'];

const isSame = (a: readonly number[], b: readonly number[]) => a.join() === b.join();

export const isRight = (words: readonly number[]): boolean => isSame(words, CODE);

/** @param mistakes made before this one */
export function replyTo(words: readonly number[], mistakes: number): string {
  if (isSame(words, AS_SEEN))
    return mistakes ? '看看签名，\n哪幅挂反了？' : '就差一个数！\n谁头朝下呢？';
  if (SWEET.test(words.join(''))) return '我也爱你，\n但不能开门';
  return REPLIES[Math.min(mistakes, REPLIES.length - 1)];
}
