import { SentenceLevel } from '@/stages/words/kit/sentence';

/** 拼出正确的句子. 怕热的企鹅把家搬进了冰箱: the penguin has moved into the fridge. */
export class map5015 extends SentenceLevel {
  readonly winStr = '012345678';
  maxWordCount = 12;
  protected readonly answers = { right: '出去记得关门！', wrong: '你也热糊涂了？' };
}
