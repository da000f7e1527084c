import { bind } from '@/framework';
import { cutScene, play } from '@/level/kit';
import { reveal } from '@/stages/words/kit';
import { SentenceLevel } from '@/stages/words/kit/sentence';

/** 说一句情话. He has only a strawberry to say it with: 莓你活不了 is 没你活不了. */
export class map5010 extends SentenceLevel {
  nodeHearts = bind();

  readonly winStr = '06712';
  maxWordCount = 5;
  protected readonly answers = { right: '讨厌啦~', wrong: '你是来卖菜的吗？' };
  protected override readonly untrue = {
    '06172': '一激动，\n说反了吧？',
    '86712': '“蒜”我活不了？！',
  };

  protected override _showPunchLine(): void {
    cutScene(
      this,
      play(this.nodeSpeaker, 'bianhong', 'haixiu'),
      play(this.nodeRole, 'dance'),
      reveal(0.3, this.nodeHearts),
    );
  }
}
