import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { LineLevel } from '@/stages/line/kit';

/** The door is above the hero. He turns back on the hill, and the bridge to it must wait until he is up there. */
export class map3012 extends LineLevel {
  override waitTime = 15;

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onFirstStroke(): void {
    this.setOff();
  }

  onMsgGameMap1(): void {
    this.rightEnd();
    this.leftBegin();
  }
}
