import { bind } from '@/framework';
import { cutScene } from '@/level/kit';
import { dissolve, pounce } from '@/stages/words/kit';
import { SentenceLevel } from '@/stages/words/kit/sentence';

/** 拼出正确的句子. 怕热的企鹅把家搬进了冰箱: the furniture is in the fridge, and the penguin follows. */
export class map5015 extends SentenceLevel {
  nodeSweat = bind();
  nodeSofa = bind();

  readonly winStr = '012345678';
  maxWordCount = 12;
  protected readonly answers = { right: '凉快！可别关门~', wrong: '你也热糊涂了？' };
  protected override readonly untrue = {
    '0123456710': '那叫烤企鹅！',
    '0123456138': '搬出来？热死我啊！',
    '012348675': '冰箱进家？\n外面还是四十度！',
  };

  protected override _showPunchLine(): void {
    cutScene(this, pounce(this.nodeSpeaker, this.nodeSofa, 0.4), dissolve(0.3, this.nodeSweat));
  }
}
