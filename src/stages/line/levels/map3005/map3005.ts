import { call, delay, until } from '@/engine';
import { bind } from '@/framework';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, remark, say } from '@/level/kit';
import { bodyOf, DOWN, UfoLevel } from '@/stages/line/kit';

/** x from which he has left the roof, and px/s at which he rolls back. */
const OFF_THE_ROOF = -150;
const BACKWARDS = -40;
/** x from which he is past the spikes, and px/s at which he won't stop there. */
const PAST_THE_SPIKES = 270;
const SPEEDING = 50;
/** x beyond the edge of most screens. */
const GONE = 580;

/**
 * The door stands under the roof from which the egg rolls, as in a garage: it has to be backed into. A plain ramp over
 * the spikes is one out of the picture; he turns round where it ends in a steep piece.
 */
export class map3005 extends UfoLevel {
  nodeDoorEnd = bind();

  override advice = ['刹不住！谁帮我掉个头？', '坡尾往上翘，我就滚回来！'];
  override inkling = [0.78, 1] as const;
  override taunt = ['CC_nodeDoorEnd', '喂，我在这边！'] as const;
  override cheer = ['CC_nodeDoorEnd', '倒车入库，满分！'] as const;
  override drop = { velocity: DOWN };

  override onFirstStroke(): void {
    const { nodeRole: egg } = this;
    const isSpeeding = () => egg.x > PAST_THE_SPIKES && bodyOf(egg).linearVelocity.x > SPEEDING;
    const isBacking = () => egg.x > OFF_THE_ROOF && bodyOf(egg).linearVelocity.x < BACKWARDS;
    cutScene(
      this,
      until(isBacking),
      call(() => remark(egg, '倒车，请注意！', 1.2)),
    );
    cutScene(
      this,
      until(isSpeeding),
      call(() => remark(egg, '刹车在哪儿？！', 1.6)),
      until(() => egg.x > GONE),
      call(() => super.tellMiss('开过头啦，我在这边！重来吧', this.nodeDoorEnd)),
    );
  }

  /** A wall on the hill has stopped him where it is level. */
  override tellMiss(words?: string): void {
    const bParked = !words && this.nodeRole.x > PAST_THE_SPIKES;
    super.tellMiss(bParked ? '刹住了，可不会倒车……重来吧' : words);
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
