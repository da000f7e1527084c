import { call } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { bodyOf, LineLevel, letGo } from '@/stages/line/kit';

/** px/s */
const PACE = 180;

/** A crane drops its load on the way to the door. The hero needs a roof. */
export class map3006 extends LineLevel {
  nodeBoxs = bind();

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onFirstStroke(): void {
    letGo(...this.nodeBoxs.children);
    this._role.moveSpeed1 = PACE;
    this.setOff(0.5);
  }

  /** He lies there until the countdown ends. */
  onMsgGameMap1(): void {
    const hero = this.nodeRole;
    this.loseBy(
      call(() => (bodyOf(hero).enabledContactListener = false)),
      this.strikeDown(hero),
    );
  }
}
