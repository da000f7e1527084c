import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, sound, win } from '@/level/kit';
import { holdStill, UfoLevel } from '@/stages/line/kit';

const SWISH = 120;
/** Her bubble keeps clear of the slope that is usually above the others. */
const BESIDE_HER = { at: { x: -30, y: 75 }, toThe: 'left' } as const;
/** His leaves the hoop in sight. */
const BESIDE_HIM = { at: { x: 32, y: 16 }, toThe: 'right' } as const;

/** The egg bounces like mad, and must go through the hoop from above. Only a cage leaves it no other way. */
export class map3037 extends UfoLevel {
  override complaint = ['CC_nodeFan', '咦，怎么不弹了？', BESIDE_HER] as const;
  override taunt = ['CC_nodeFan', '蛋呢？弹哪儿去了？'] as const;
  override cheer = ['', '空心入网！', BESIDE_HIM] as const;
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

  /** It is in the net, where the card shows it. */
  onMsgGameMap2(): void {
    if (!this._bCrossUp) return;
    this._bEnd = true;
    holdStill(this.nodeRole);
    cutScene(this, sound(SWISH), win());
  }
}
