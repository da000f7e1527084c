import { type Node, until } from '@/engine';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { type CutScene, cutScene } from '@/level/kit';
import { DOWN, UfoLevel } from '@/stages/line/kit';

/** Degrees by which a slope has tipped over the edge of the shore. */
const TIPPED = 12;

/** There is only one shore. A slope that reaches out over the sea needs a counterweight on land. */
export class map3041 extends UfoLevel {
  override advice = '岸上那头得压重一点';
  override taunt = ['shark', '牌子上都写着呢！'] as const;
  override cheer = ['signDanger', '害我白担心一场'] as const;
  override drop = { velocity: DOWN };

  private _joke: CutScene | null = null;

  override onFirstStroke(stroke: Node): void {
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
