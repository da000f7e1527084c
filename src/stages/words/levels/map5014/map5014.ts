import { SentenceLevel } from '@/stages/words/kit/sentence';

/** 拼出正确的句子. 龟壳上的小蜗牛居然晕得想吐: for a snail, a tortoise is a wild ride. */
export class map5014 extends SentenceLevel {
  readonly winStr = '0121456789';
  maxWordCount = 13;
  protected readonly answers = { right: '师傅，超速啦！', wrong: '听得我更晕了……' };
  protected override readonly poked = '慢点，慢点……';
  protected override readonly asides = {
    10: '我没跑，是它在跑！',
    11: '这还叫慢？！',
    13: '别提吃的……',
    3: '冠军是下面这位',
  };
}
