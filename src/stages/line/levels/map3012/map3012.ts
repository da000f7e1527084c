import { call, until } from '@/engine';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene } from '@/level/kit';
import { LineLevel } from '@/stages/line/kit';

/** To the left of this and below it he has missed the way up. */
const UNDER_THE_DOOR = { x: -380, y: -150 };

/** The door is above the hero. He turns back on the hill, and the bridge to it must wait until he is up there. */
export class map3012 extends LineLevel {
  override complaint = '门在楼上啊……';
  override taunt = ['CC_nodeDoorEnd', '我在楼上看着呢'] as const;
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
    const hero = this.nodeRole;
    cutScene(
      this,
      until(() => hero.x < UNDER_THE_DOOR.x && hero.y < UNDER_THE_DOOR.y),
      call(() => this.complain()),
    );
  }
}
