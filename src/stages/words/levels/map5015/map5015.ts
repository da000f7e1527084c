import { backOut, delay, on, put, scaleTo, tweenTo } from '@/engine';
import { bind } from '@/framework';
import { appear, cutScene } from '@/level/kit';
import { dissolve, pounce } from '@/stages/words/kit';
import { SentenceLevel } from '@/stages/words/kit/sentence';

const SNOWMAN = 11;
const MELTED = { scaleX: 1.5, scaleY: 0.08 };

/** 拼出正确的句子. 怕热的企鹅把家搬进了冰箱: the furniture is in the fridge, and the penguin follows. */
export class map5015 extends SentenceLevel {
  nodeSweat = bind();
  nodeSofa = bind();
  nodeSnowman = bind();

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
    '09211456710': '雪人进烤箱？\n那叫开水！',
    '01211456710': '怕热还进烤箱？\n他只剩一滩水了',
    '0921145678': '怕冷的雪人？\n那他怕不怕自己？',
    '0123451378': '搬出来？热死我啊！',
  };
  protected override readonly keepsAnyStart = true;
  protected override readonly poked = '热死了，\n哪儿凉快？';
  protected override readonly asides = {
    9: '冷？那才舒服呢！',
    10: '烤企鹅？救命！',
    11: '他呀，昨天就化了',
    13: '出去？外面更热！',
  };

  /** Whoever writes of a snowman gets to see him, though not for long. */
  protected override _showBlunder(ids: readonly number[]): void {
    if (!ids.includes(SNOWMAN)) return;
    const { nodeSnowman: snowman } = this;
    cutScene(
      this,
      appear(snowman),
      on(snowman, put({ scale: 0 }), scaleTo(0.25, 1).ease(backOut)),
      delay(0.2),
      on(snowman, tweenTo(0.8, MELTED)),
    );
  }

  protected override _showPunchLine(): void {
    cutScene(this, pounce(this.nodeSpeaker, this.nodeSofa, 0.4), dissolve(0.3, this.nodeSweat));
  }
}
