import { delay, type Node, until } from '@/engine';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { type CutScene, cutScene } from '@/level/kit';
import { DOWN, lengthOf, pointsOf, UfoLevel, type Word } from '@/stages/line/kit';

/** Degrees by which a slope has tipped over the edge of the shore. */
const TIPPED = 12;
/** A stroke that is all left of this x swims, or would like to. */
const SHORE = 60;
/** Pixels below which nobody takes it for one. */
const BOAT = 60;

/** There is only one shore. A slope that reaches out over the sea needs a counterweight on land. */
export class map3041 extends UfoLevel {
  override advice = '岸上那头得压重一点';
  override taunt: Word = ['shark', '牌子上都写着呢！'];
  override cheer = ['signDanger', '害我白担心一场'] as const;
  override drop = { velocity: DOWN };

  private _joke: CutScene | null = null;

  override onFirstStroke(stroke: Node): void {
    const points = pointsOf(stroke);
    const bAtSea = points.every(({ x }) => x < SHORE);
    if (lengthOf(points) < BOAT) {
      if (bAtSea) this.taunt = ['shark', '还撒了芝麻，讲究！'];
      return;
    }
    if (bAtSea) {
      this.taunt = ['shark', '这叫船？这叫餐盘！'];
      this._joke = cutScene(this, delay(0.3), this.utter(['shark', '有船！快，摆桌！']));
      return;
    }
    this._joke = cutScene(
      this,
      until(() => Math.abs(stroke.angle) > TIPPED),
      this.utter(['shark', '跷跷板！我坐这头！']),
    );
  }

  /** At dinner only one of them speaks. */
  override mourn(loss: TriggerPayload): void {
    this._joke?.stop();
    super.mourn(loss);
  }
}
