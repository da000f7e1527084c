import { destroySelf, fadeOut, seq } from '@/engine';
import { bind } from '@/framework';
import { UfoLevel } from '@/stages/line/kit';

/** An egg can't walk, but it rolls: the first thing to draw is a slope. */
export class map3003 extends UfoLevel {
  nodeLesson = bind();

  override taunt = ['shark', '不会走？下来游嘛~'] as const;
  override cheer = '腿？要腿干嘛！';

  override onFirstStroke(): void {
    this.nodeLesson.runAction(seq(fadeOut(0.3), destroySelf()));
  }
}
