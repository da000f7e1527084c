import { SentenceLevel } from '@/stages/words/kit/sentence';

/** 超人的秘密. Not what he wears, which anybody can see: 其实恐高, he is afraid of heights. */
export class map5011 extends SentenceLevel {
  readonly winStr = '56810';
  maxWordCount = 4;
  protected readonly answers = { right: '快扶我下去……', wrong: '这、这算什么秘密' };
  protected override readonly untrue = {
    '56811': '恐龙？恐龙站得可比我高……',
    '56911': '飞龙？别、别提飞！',
    '5627': '披风？谁都看得见啊',
  };
  protected override readonly keepsAnyStart = true;
  protected override readonly poked = '别、别晃凳子！';
  protected override readonly asides = {
    4: '这个大家都看见了',
    7: '披风？也不是秘密',
    9: '飞？别、别提飞！',
    11: '恐龙我倒不怕……',
  };
}
