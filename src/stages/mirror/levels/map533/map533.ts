import { delay, later, until } from '@/engine';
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
      until(() => this._isKeyInPit),
      say(hero, '糟了，钥匙掉坑里了！', { hold: 2.5 }),
      delay(3),
      later(() => (this._isKeyInPit ? say(hero, '黄气球能捞它上来吧？', { hold: 2.5 }) : null)),
      until(() => this.nodeKey.active && this.nodeKey.y > 0),
      say(hero, '钥匙有气球坐……\n那我呢？', { hold: 2.5 }),
    );
  }

  private get _isKeyInPit(): boolean {
    return this.nodeKey.y < GROUND_Y;
  }
}
