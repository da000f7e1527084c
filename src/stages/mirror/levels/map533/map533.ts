import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { remark, StaysInSight } from '@/level/kit';
import { DanglingKeyLevel } from '@/sets/danglingKey';
import { Lightens } from './Lightens';

/** 富贵险中求 The pit has grown. This time it isn't the key that needs the yellow balloon, but the hero. */
export class map533 extends DanglingKeyLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero } = this;
    const yellow = this.find('balloon2')!;
    yellow.addComponent(StaysInSight);
    const balloon = yellow.addComponent(Lightens, { hero });
    const lookAcross = () => {
      if (!balloon.isTied) remark(hero, '好宽！\n我太重，跳不过去');
    };
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: lookAcross });
  }
}
