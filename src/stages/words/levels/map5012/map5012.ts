import { cutScene } from '@/level/kit';
import { flip, SentenceLevel } from '@/stages/words/kit/sentence';

/** 受伤的面包. A loaf with a twisted foot, 扭脚面包, is a croissant, 牛角面包. */
export class map5012 extends SentenceLevel {
  readonly winStr = '101334';
  maxWordCount = 4;
  protected readonly answers = { right: '我升级啦！', wrong: '不对，我伤的不是那儿！' };
  protected override readonly untrue = {
    '5934': '我受伤了，\n你还惦记着抹黄油？',
    '2734': '我是摔的，不是烤的！',
  };
  protected override readonly warningStays = 1;

  protected override _showPunchLine(): void {
    cutScene(this, flip(this.nodeSpeaker));
  }
}
