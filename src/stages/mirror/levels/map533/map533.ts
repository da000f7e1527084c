import { until } from '@/engine';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, GROUND_Y, remark, say } from '@/level/kit';
import { DanglingKeyLevel } from '@/sets/danglingKey';
import { Lightens } from './Lightens';

/** 富贵险中求 The pit has grown. This time it isn't the key that needs the yellow balloon, but the hero. */
export class map533 extends DanglingKeyLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero } = this;
    const balloon = this.find('balloon2')!.addComponent(Lightens, { hero });
    const lookAcross = () => {
      if (!balloon.isTied) remark(hero, '好宽！我要是轻一点就好了');
    };
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: lookAcross });
    cutScene(
      this,
      until(() => this.nodeKey.y < GROUND_Y),
      say(hero, '糟了，钥匙掉坑里了！', { hold: 2.5 }),
    );
  }
}
