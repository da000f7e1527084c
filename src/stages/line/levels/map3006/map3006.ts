import { call } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { type Saying, say, startOver } from '@/level/kit';
import { bodyOf, LineLevel, letGo } from '@/stages/line/kit';

/** px/s */
const PACE = 180;
/** Under the cab, clear of the load. */
export const OUT_OF_THE_CAB: Saying = { at: { x: 0, y: 0 }, below: true, toThe: 'left' };

/** A crane drops its load on the way to the door. Down a plain roof it rolls, to fall on the hero where he comes out. */
export class map3006 extends LineLevel {
  nodeBoxs = bind();
  nodeDriver = bind();

  override taunt = '楼上的，看着点！';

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
      say(this.nodeDriver, startOver('你没事吧？重来吧'), OUT_OF_THE_CAB),
    );
  }
}
