import { destroySelf, fadeOut, seq } from '@/engine';
import { bind } from '@/framework';
import { say, sharksOf } from '@/level/kit';
import { UfoLevel } from '@/stages/line/kit';

/** An egg can't walk, but it rolls: the first thing to draw is a slope. */
export class map3003 extends UfoLevel {
  nodeLesson = bind();
  nodeSharks = bind();

  override advice = '我没长腿，只会顺着坡滚';
  override taunt = ['shark', '生的？我不挑食~'] as const;
  override cheer = '腿？要腿干嘛！';

  override onFirstStroke(): void {
    this.nodeLesson.runAction(seq(fadeOut(0.3), destroySelf()));
  }

  /** The one next to the beach has seen dinner roll by. */
  override celebrateWin(): void {
    super.celebrateWin();
    const loser = sharksOf(this.nodeSharks).at(-1)!;
    this.speakOnCard(say(loser, '哎，我的外卖！', { hold: 2 }));
  }
}
