import { delay, type Node } from '@/engine';
import { bind } from '@/framework';
import { cutScene, playOnce } from '@/level/kit';
import { BeeLevel, type Word } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** A stroke that comes from beyond the one x to beyond the other mends the bridge. */
const BRIDGE = { door: -270, hero: 0 };
/** The words of the door leave its sign in sight. */
const BESIDE_IT = { at: { x: 60, y: 36 }, toThe: 'right' } as const;

/**
 * The last and largest swarm waits behind a door that denies it, at the far end of a broken bridge. Bees come up between
 * the slats on which he stands: the stroke hooks over the cliff, and reaches round under them.
 */
export class map3060 extends BeeLevel {
  nodeHat = bind();

  override advice = ['脚底下嗖嗖漏风！', '连木板底下也得兜住'];
  override taunt = ['CC_nodeHat', '他家地板净是缝~', BESIDE_IT] as const;
  override cheer = '蜜蜂们，后会无期！';
  override siege: readonly Word[] = [
    ['CC_nodeHat', '送快递的，开门！', BESIDE_IT],
    ['CC_nodeHat', '底下有没有缝？', BESIDE_IT],
  ];

  override init(): void {
    this.greet(1.2, this.utter(['CC_nodeHat', '进来呀！没蜜蜂，嗡~', BESIDE_IT]));
  }

  /** He knows that door. */
  override onFirstStroke(stroke: Node): void {
    if (!this._isBridge(stroke)) return;
    this.siege = [];
    cutScene(
      this,
      delay(0.3),
      this.utter('门还会嗡嗡叫？不去！', { hold: 1.5 }),
      this.utter(['CC_nodeHat', '你不来？那我们来！', BESIDE_IT], { hold: 1.5 }),
    );
  }

  private _isBridge(stroke: Node): boolean {
    const xs = stroke
      .getComponent(PhysicLine)!
      .points.map((point) => this.convertToNodeSpaceAR(stroke.convertToWorldSpaceAR(point)).x);
    return Math.min(...xs) < BRIDGE.door && Math.max(...xs) > BRIDGE.hero;
  }

  override releaseBees(): void {
    cutScene(this, playOnce(this.nodeHat, 'open'));
    super.releaseBees();
  }
}
