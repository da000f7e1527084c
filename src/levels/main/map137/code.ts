/** What opens the safe, and hangs behind the cabinets from left to right. */
export const CODE = [7, 2, 9, 4];

/** Which of them hangs upside down. */
export const UPSIDE_DOWN = 2;

/** What the safe says first to any other code. */
export const WRONG = '密码错误';

/** What somebody types who takes them as they hang. */
const AS_SEEN = '7264';
/** The first that fits is what the safe thinks of a code. */
const OPINIONS: readonly (readonly [RegExp, string])[] = [
  // 我爱你 and 一生一世, as everybody types them sooner or later.
  [/^520|^1314$/, '我也爱你，\n但不能开门'],
  [/^(\d)\1{3}$/, '一个键按四下？\n你敲门呢？'],
  [/^(0123|1234|4321)$/, '数数谁不会？\n小偷都先试这个'],
  [/^(4927|4627)$/, '倒背如流！\n可我是正着念的'],
  [/^(?=.*7)(?=.*2)(?=.*9)(?=.*4)/, '人都到齐了，\n就是站错了队'],
];
/** And of any other, the last one again and again. */
const REPLIES = ['瞎猜！\n密码就在墙上', '不对！\n画后面还有画', '错啦！\n从左往右念'];
/** It never forgets a code. */
const AGAIN = ['试过了！\n我记着呢', '又是它！\n铁盒都会背了'];

export const isRight = (words: readonly number[]): boolean => words.join() === CODE.join();

/** @param tried the codes before this one */
export function replyTo(words: readonly number[], tried: readonly string[]): string {
  const code = words.join('');
  const times = tried.filter((each) => each === code).length;
  if (code === AS_SEEN) return times ? '看看签名，\n哪幅挂反了？' : '就差一个数！\n谁头朝下呢？';
  if (times) return `${code}？${AGAIN[Math.min(times, AGAIN.length) - 1]}`;
  const opinion = OPINIONS.find(([pattern]) => pattern.test(code));
  return opinion?.[1] ?? `${code}？${REPLIES[Math.min(tried.length, REPLIES.length - 1)]}`;
}
