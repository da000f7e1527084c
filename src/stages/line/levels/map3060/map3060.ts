import { delay, type Node } from '@/engine';
import { bind } from '@/framework';
import { cutScene, playOnce } from '@/level/kit';
import { BeeLevel, spans, type Word } from '@/stages/line/kit';

/** A stroke that comes from beyond the one x to beyond the other mends the bridge. */
const BRIDGE = { door: -270, hero: 0 };

/**
 * The door from next door has put on a false nose. The last and largest swarm waits behind it, at the far end of a
 * broken bridge. Bees come up between the slats on which he stands: the stroke hooks over the cliff, and reaches round
 * under them.
 */
export class map3060 extends BeeLevel {
  nodeHat = bind();

  override advice = ['脚底下嗖嗖漏风！', '连木板底下也得兜住'];
  override taunt = ['CC_nodeHat', '他家地板净是缝~'] as const;
  override onlyOne = '最后一关，最后一笔！';
  override cheer = '下次记得换个胡子！';
  override siege: readonly Word[] = [
    ['CC_nodeHat', '查水表的，开门！'],
    ['CC_nodeHat', '底下有没有缝？'],
  ];

  override init(): void {
    this.greet(
      1.2,
      this.utter(['CC_nodeHat', '我是新来的门，没蜜蜂！'], { hold: 1.6 }),
      this.utter('这胡子……哪见过？'),
    );
  }

  /** He knows that door. */
  override onFirstStroke(stroke: Node): void {
    if (!spans(stroke, BRIDGE.door, BRIDGE.hero)) return;
    this.siege = [];
    cutScene(
      this,
      delay(0.3),
      this.utter('粘个胡子我就认不出？', { hold: 1.5 }),
      this.utter(['CC_nodeHat', '你不来？那我们来！'], { hold: 1.5 }),
    );
  }

  override releaseBees(): void {
    cutScene(this, playOnce(this.nodeHat, 'open'));
    super.releaseBees();
  }
}
