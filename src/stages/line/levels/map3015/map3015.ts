import type { Node } from '@/engine';
import { bind } from '@/framework';
import { animate } from '@/level/kit';
import { holdStill, LineLevel, letGo, tune } from '@/stages/line/kit';

/** The boards under the hero give way, and the stroke is as slippery as soap: it has to hook on. */
export class map3015 extends LineLevel {
  nodePlatform0 = bind();
  nodePlatform1 = bind();

  override taunt = '线没接住我，差点熟了！';
  override bHoldsOut = true;

  override init(): void {
    holdStill(this.nodePlatform0, this.nodePlatform1);
  }

  override onFirstStroke(stroke: Node): void {
    letGo(this.nodePlatform0, this.nodePlatform1);
    tune(stroke, { density: 10, friction: 0 });
    animate(this.nodeRole, 'jingxia', 'wuerduo');
  }
}
