import { bind } from '@/framework';
import { cutScene } from '@/level/kit';
import { dissolve, pounce } from '@/stages/words/kit';
import { SentenceLevel } from '@/stages/words/kit/sentence';

/** 拼出正确的句子. 怕热的企鹅把家搬进了冰箱: the furniture is in the fridge, and the penguin follows. */
export class map5015 extends SentenceLevel {
  nodeSweat = bind();
  nodeSofa = bind();

  readonly winStr = '012345678';
  /** 搬进冰箱了 */
  protected override readonly alsoRight = ['012345687'];
  maxWordCount = 12;
  protected readonly answers = { right: '出去记得关门！', wrong: '你也热糊涂了？' };
  protected override readonly untrue = {
    '0123456710': '那叫烤企鹅！',
    '0923456710': '怕冷？我可是企鹅！',
    '092345678': '怕冷谁住冰箱？',
    '0121145678': '雪人？昨天就化了',
    '0123451378': '搬出来？热死我啊！',
  };
  protected override readonly poked = '热死了，\n哪儿凉快？';
  protected override readonly asides = {
    9: '冷？那才舒服呢！',
    10: '烤企鹅？救命！',
    11: '他呀，昨天就化了',
    13: '出去？外面更热！',
  };

  protected override _showPunchLine(): void {
    cutScene(this, pounce(this.nodeSpeaker, this.nodeSofa, 0.4), dissolve(0.3, this.nodeSweat));
  }
}
