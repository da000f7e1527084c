import { call, delay, until } from '@/engine';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, remark, say } from '@/level/kit';
import { bodyOf, DOWN, UfoLevel } from '@/stages/line/kit';

/** x from which he has left the roof, and px/s at which he rolls back. */
const OFF_THE_ROOF = -150;
const BACKWARDS = -40;

/** The door stands under the roof on which the egg falls, as in a garage: it has to be backed into. */
export class map3005 extends UfoLevel {
  override advice = '前面有刺！能让我掉个头吗？';
  override taunt = ['CC_nodeDoorEnd', '喂，我在这边！'] as const;
  override cheer = ['CC_nodeDoorEnd', '倒车入库，满分！'] as const;
  override drop = { velocity: DOWN };

  override onFirstStroke(): void {
    const { nodeRole: egg } = this;
    const isBacking = () => egg.x > OFF_THE_ROOF && bodyOf(egg).linearVelocity.x < BACKWARDS;
    cutScene(
      this,
      until(isBacking),
      call(() => remark(egg, '倒车，请注意！', 1.2)),
    );
  }

  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    const spikes = loss.selfCollider?.node;
    if (!spikes) return;
    const at = { x: this.nodeRole.x - spikes.x + 30, y: 70 };
    remark(spikes, '针灸，头一针免费~', 1.8, { at, toThe: 'right' });
  }

  override celebrateWin(): void {
    super.celebrateWin();
    this.speakOnCard(delay(0.3), say(this.nodeRole, '可我没驾照呀~', { hold: 2 }));
  }
}
