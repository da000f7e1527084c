import { delay, type Node } from '@/engine';
import { bind } from '@/framework';
import { cutScene, playOnce } from '@/level/kit';
import { BeeLevel, spans, type Word } from '@/stages/line/kit';

/** A stroke that comes from beyond the one x to beyond the other mends the bridge. */
const BRIDGE = { door: -270, hero: 0 };

/**
 * The last and largest swarm waits behind a door that denies it, at the far end of a broken bridge. Bees come up between
 * the slats on which he stands: the stroke hooks over the cliff, and reaches round under them.
 */
export class map3060 extends BeeLevel {
  nodeHat = bind();

  override advice = ['脚底下嗖嗖漏风！', '连木板底下也得兜住'];
  override taunt = ['CC_nodeHat', '他家地板净是缝~'] as const;
  override cheer = '蜜蜂们，后会无期！';
  override siege: readonly Word[] = [
    ['CC_nodeHat', '送快递的，开门！'],
    ['CC_nodeHat', '底下有没有缝？'],
  ];

  override init(): void {
    this.greet(1.2, this.utter(['CC_nodeHat', '进来呀！没蜜蜂，嗡~']));
  }

  /** He knows that door. */
  override onFirstStroke(stroke: Node): void {
    if (!spans(stroke, BRIDGE.door, BRIDGE.hero)) return;
    this.siege = [];
    cutScene(
      this,
      delay(0.3),
      this.utter('门还会嗡嗡叫？不去！', { hold: 1.5 }),
      this.utter(['CC_nodeHat', '你不来？那我们来！'], { hold: 1.5 }),
    );
  }

  override releaseBees(): void {
    cutScene(this, playOnce(this.nodeHat, 'open'));
    super.releaseBees();
  }
}
