import { call, delay, later, meanwhile, until } from '@/engine';
import { Aside, animate, hush, say, walkTo, whenever } from '@/level/kit';
import { addFan, someCheer } from './Fan';
import type { map098 } from './map098';

/** x of those who come to the door for him, the last to come in front. */
const ADMIRERS = [200, 270, 340];

/** Nobody in this crowd can help himself. */
export class FanClub extends Aside {
  override during(level: map098) {
    const { nodeRole: hero, nodeStage: stage, nodeAudiences: crowd } = level;
    return [
      meanwhile(delay(0.6), say(hero, '演出不散，\n我可过不去', { hold: 1.8 })),
      meanwhile(
        until(() => level._bEnd),
        hush(hero),
      ),
      meanwhile(
        until(() => Math.abs(stage.x) > 5),
        later(() => say(crowd.children[0], '舞台跑啦！\n快跟上！')),
      ),
      whenever(() => level._bPlayYY, delay(0.5), say(hero, '停、停不下来！')),
    ];
  }

  /** In that dress he has fans of his own. */
  override atWin({ nodeAudiences: crowd, nodeStage: stage, _bEnd: bShowIsOver }: map098) {
    if (!bShowIsOver) return [];
    return ADMIRERS.map((x, i) => {
      const { fan } = addFan(crowd, ADMIRERS[0] - 260 - stage.x);
      return meanwhile(
        delay(0.25 * i),
        walkTo(fan, x - stage.x, { seconds: 0.9 }),
        call(() => animate(fan, someCheer())),
      );
    });
  }
}
