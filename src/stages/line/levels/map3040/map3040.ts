import { type Node, until } from '@/engine';
import { Tools } from '@/framework';
import { cutScene, type Saying } from '@/level/kit';
import { DOWN, UfoLevel } from '@/stages/line/kit';

/** y of the pipe's mouth. */
const MOUTH = 70;

/** The door is right below, but a pipe takes the egg and spits it out the other way, where somebody has ordered one. */
export class map3040 extends UfoLevel {
  override advice = '水管专爱往反方向吐';
  override taunt = ['shark', '蛋很新鲜，五星好评！'] as const;
  override cheer = ['shark', '我的外卖呢？差评！'] as const;
  override drop = { velocity: { ...DOWN, x: Tools.random(-10, 5) } };

  /** Above the pipe he would speak behind the countdown. */
  override tellMiss(words?: string, by?: Node, how?: Saying): void {
    super.tellMiss(words, by, { below: this.nodeRole.y > 0, ...how });
  }

  override onFirstStroke(): void {
    cutScene(
      this,
      until(() => this.nodeRole.active && this.nodeRole.y < MOUTH),
      this.utter(['shark', '我的外卖来了！'], { hold: 1 }),
    );
  }
}
