import { call, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, sound, win } from '@/level/kit';
import { UfoLevel } from '@/stages/line/kit';

const SWISH = 120;
/** An egg below this y has missed the hoop. */
const MISSED = -180;
/** Her bubble keeps clear of the slope that is usually above the others. */
const JEERING = { hold: 2.5, at: { x: -30, y: 75 }, toThe: 'left' } as const;

/** The egg bounces like mad, and must go through the hoop from above. Only a cage leaves it no other way. */
export class map3037 extends UfoLevel {
  nodeFan = bind();

  override advice = '我太弹了，关起来才老实';
  override taunt = ['CC_nodeFan', '蛋呢？弹哪儿去了？'] as const;
  override cheer = ['CC_nodeFan', '进啦！给我签个名！'] as const;
  override drop = { velocity: { x: 0, y: -500 } };

  private _bCrossUp = false;

  override init(): void {
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  override invite(): string {
    return '太弹了！再画一笔治治他？';
  }

  override onFirstStroke(): void {
    cutScene(
      this,
      until(() => this.nodeRole.y < MISSED),
      call(() => this._jeer()),
    );
  }

  private _jeer(): void {
    this.tellMiss('太弹了，关都关不住！重来吧', this.nodeFan, JEERING);
  }

  /** It is above the hoop. */
  onMsgGameMap1(): void {
    this._bCrossUp = true;
  }

  /** It is in the net. */
  onMsgGameMap2(): void {
    if (!this._bCrossUp) return;
    this._bEnd = true;
    cutScene(this, sound(SWISH), win());
  }
}
