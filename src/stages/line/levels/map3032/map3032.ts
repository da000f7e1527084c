import { call, delay, type Node, until } from '@/engine';
import { cutScene, type Saying } from '@/level/kit';
import { DOWN, UfoLevel } from '@/stages/line/kit';

/** Seconds after which an egg that lies left of this x is stuck. */
const PATIENCE = 3;
const STUCK = -340;
/** Below this height the egg has missed the cliff, once it is past the fulcrum. */
const SHORT = -100;
/** Beyond this x it has flown over the door. */
const OVER = 512;
/** The advice after that. */
const LIGHTER = '上次飞过头了，换个轻点的！';

/**
 * The egg lies on the long arm of a lever, and the door stands on a cliff. A bridge only leads uphill, or tips the lever
 * so gently that the egg falls short: it takes a weight on the short arm, heavy enough and from high enough.
 */
export class map3032 extends UfoLevel {
  override advice = ['我太沉，对面得来个更沉的！', '对面得来个大胖子，从高处跳下来！'];
  override taunt = ['shark', '飞过来，我接着~'] as const;
  override cheer = '胖子，谢啦！';
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 1100 };

  override init(): void {
    if (this.kept) this.advice = [LIGHTER];
    this.kept = undefined;
  }

  override invite(): string {
    return this.nodeRole.x < STUCK ? '上坡我可滚不动！再来一笔？' : '';
  }

  override tellMiss(words?: string, by?: Node, how?: Saying): void {
    if (this.nodeRole.x < OVER) {
      super.tellMiss(words, by, how);
      return;
    }
    this.kept = true;
    super.tellMiss('飞过头啦！重来吧', this.find('shark')!);
  }

  override onFirstStroke(): void {
    const { nodeRole: hero } = this;
    cutScene(
      this,
      delay(PATIENCE),
      call(() => {
        if (hero.x < STUCK) this.tellMiss();
      }),
    );
    cutScene(
      this,
      until(() => hero.x > 0 && hero.y < SHORT),
      delay(0.5),
      call(() => this.tellMiss('飞得不够高！重来吧')),
    );
  }
}
