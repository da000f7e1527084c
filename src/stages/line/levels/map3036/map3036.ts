import { Tools } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { mgrSound } from '@/shell/sound/mgrSound';
import { DOWN, UfoLevel } from '@/stages/line/kit';

const BOING = 121;

/** The door is higher than any slope leads. Two of the trampolines go there; the one under the egg goes to the sharks. */
export class map3036 extends UfoLevel {
  override taunt = ['shark', '弹得好，再来一个！'] as const;
  override cheer = '我还没弹够呢！';

  override drop = { velocity: { ...DOWN, x: Tools.random(-10, 5) } };

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  onMsgGameMap1(): void {
    mgrSound.play(BOING);
  }
}
