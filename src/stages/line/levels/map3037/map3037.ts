import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, sound, win } from '@/level/kit';
import { UfoLevel } from '@/stages/line/kit';

const SWISH = 120;

/** The egg bounces like mad, and must go through the hoop from above. Only a cage leaves it no other way. */
export class map3037 extends UfoLevel {
  override drop = { velocity: { x: 0, y: -500 } };

  private _bCrossUp = false;

  override init(): void {
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  /** It is above the hoop. */
  onMsgGameMap1(): void {
    this._bCrossUp = true;
  }

  /** It is in the net. */
  onMsgGameMap2(): void {
    if (this._bCrossUp) cutScene(this, sound(SWISH), win());
  }
}
