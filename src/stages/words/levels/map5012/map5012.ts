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
    '10634': '腰好着呢，往下看！',
    '10734': '我哪来的手？',
    '81334': '没撞着，是滑了一跤！',
  };
  protected override readonly keepsAnyStart = true;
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
