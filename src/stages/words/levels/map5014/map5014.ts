import { SentenceLevel } from '@/stages/words/kit/sentence';

/** 拼出正确的句子. 龟壳上的小蜗牛居然嫌乌龟快: everybody would say 慢, but for a snail this is a wild ride. */
export class map5014 extends SentenceLevel {
  readonly winStr = '0121456789';
  maxWordCount = 13;
  protected readonly answers = { right: '师傅，超速啦！', wrong: '听得我更晕了……' };
  protected override readonly untrue = {
    '0121456783': '慢？！我都快吐了！',
    '01214567810': '重？是它驮着我！',
    '0121156789': '兔子哪追得上我们！',
  };
}
