import { cutScene } from '@/level/kit';
import { flip, SentenceLevel } from '@/stages/words/kit/sentence';

/** 受伤的面包. A loaf with a twisted foot, 扭脚面包, is a croissant, 牛角面包. */
export class map5012 extends SentenceLevel {
  readonly winStr = '101334';
  maxWordCount = 4;
  protected readonly answers = { right: '我升级啦！', wrong: '不对，我伤的不是那儿！' };
  protected override readonly poked = '哎哟，我的脚！';
  protected override readonly asides = {
    2: '不烫，是扭着了',
    6: '腰没事，疼的是下面',
    7: '我哪来的手？',
    8: '没撞，是扭着了',
  };
  protected override readonly warningStays = 1;

  protected override _showPunchLine(): void {
    cutScene(this, flip(this.nodeSpeaker));
  }
}
