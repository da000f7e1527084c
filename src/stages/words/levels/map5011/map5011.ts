import { SentenceLevel } from '@/stages/words/kit/sentence';

/** 超人的秘密. Not what he wears, which anybody can see: 其实恐高, he is afraid of heights. */
export class map5011 extends SentenceLevel {
  readonly winStr = '56810';
  maxWordCount = 4;
  protected readonly answers = { right: '快扶我下去……', wrong: '这、这算什么秘密' };
  protected override readonly untrue = {
    '56811': '恐龙？恐龙站得可比我高……',
  };
}
