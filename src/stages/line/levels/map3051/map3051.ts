import { call, clone, delay, type Node } from '@/engine';
import { bindSeries } from '@/framework';
import { cutScene, remark } from '@/level/kit';
import { BeeLevel } from '@/stages/line/kit';
import { GameBee } from '@/stages/line/kit/GameBee';

/** px/s, as fast as those from the hives. */
const PACE = 200;
/** Seconds in which nobody but a sleeper within the ring can have stung him. */
const CLOSE_BY = 1.5;

/**
 * Bees from above and below, and a stroke as light as a feather: only a closed ring stays on. A wide one shuts in the
 * two that sleep beside the hero.
 */
export class map3051 extends BeeLevel {
  nodeSleeper = bindSeries();

  override taunt = ['CC_nodeSleeper1', '呼……我真睡着了'] as const;
  override cheer = '瘦一点，刚刚好！';
  override strokeDensity = 0.01;
  private _bJustWoken = false;

  override releaseBees(): void {
    super.releaseBees();
    for (const [i, sleeper] of this.nodeSleeper.entries()) this._wake(sleeper, i);
    this._bJustWoken = true;
    cutScene(
      this,
      delay(CLOSE_BY),
      call(() => (this._bJustWoken = false)),
    );
  }

  private _wake(sleeper: Node, index: number): void {
    const hive = this.nodeBeeMaker;
    const node = hive.addChild(clone(hive.find('nodeBee')!));
    const bee = node.getComponent(GameBee)!;
    node.worldPosition = sleeper.worldPosition;
    node.active = true;
    sleeper.active = false;
    bee.setSpeed(PACE);
    bee.setIdx(index);
    bee.setFollow(true);
  }

  override onMsgGameMap1(): void {
    if (this._bJustWoken && !this._bDead) remark(this.nodeRole, '它俩不是睡着了吗！', 2);
    super.onMsgGameMap1();
  }
}
