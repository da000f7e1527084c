import type { Node } from '@/engine';
import { bind } from '@/framework';
import { AnswersTry, animate, Retort } from '@/level/kit';
import { holdStill, LineLevel, letGo, tune } from '@/stages/line/kit';

/** The boards under the hero give way, and the stroke is as slippery as soap: it has to hook on. */
export class map3015 extends LineLevel {
  nodePlatform0 = bind();
  nodePlatform1 = bind();

  override advice = '线滑得像肥皂，两头得挂住！';
  override taunt = '线好滑，我差点熟了！';
  override cheer = '吊床不错，就是烫屁股';
  override bHoldsOut = true;

  override init(): void {
    const { nodeRole: hero } = this;
    holdStill(this.nodePlatform0, this.nodePlatform1);
    hero.addComponent(AnswersTry);
    hero.addComponent(Retort, { line: ['别晃！', '脚底下……\n咔嚓一声？'] });
  }

  override onFirstStroke(stroke: Node): void {
    letGo(this.nodePlatform0, this.nodePlatform1);
    tune(stroke, { density: 10, friction: 0 });
    animate(this.nodeRole, 'jingxia', 'wuerduo');
  }
}
