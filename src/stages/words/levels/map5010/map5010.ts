import { bind } from '@/framework';
import { cutScene, play } from '@/level/kit';
import { reveal } from '@/stages/words/kit';
import { SentenceLevel } from '@/stages/words/kit/sentence';

const GARLIC = 8;

/** 说一句情话. He has only a strawberry to say it with: 莓你活不了 is 没你活不了, and so is 莓你不活了. */
export class map5010 extends SentenceLevel {
  nodeHearts = bind();

  readonly winStr = '06712';
  protected override readonly alsoRight = ['06172'];
  maxWordCount = 5;
  protected readonly answers = { right: '讨厌啦～', wrong: '你是来卖菜的吗？' };
  protected override readonly poked = '就一颗草莓？\n倒是说话呀~';
  protected override readonly asides = {
    3: '傻瓜？你说谁！',
    4: '“桃”？想逃？',
    5: '心想事“橙”？',
    8: '“蒜”了？哼！',
    9: '你可真“葱”明',
  };

  /** 你活不了 is no declaration of love, whatever stands beside it. */
  protected override objectTo(ids: readonly number[]): string | null {
    if (!ids.join('').includes('6712')) return null;
    return ids[0] === GARLIC ? '“蒜”我活不了？！' : '你才活不了呢！';
  }

  protected override _showPunchLine(): void {
    cutScene(
      this,
      play(this.nodeSpeaker, 'bianhong', 'haixiu'),
      play(this.nodeRole, 'dance'),
      reveal(0.3, this.nodeHearts),
    );
  }
}
