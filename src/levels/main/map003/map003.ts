import type { Node } from '@/engine';
import { bind, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GROUND_Y, remark, Speech } from '@/level/kit';

/** Where the crate brings him near the island, and not near enough. */
const FOOT_OF_ISLAND = -10;
const ON_CRATE_Y = GROUND_Y + 40;
/** Pixels that his feet may be off the cloud's top when he stands on it, and to either side of its middle. */
const ON_CLOUD = { slack: 10, reach: 70 };

/** What he and the door say to his jumps from the crate. */
const MISSES = [
  { bDoor: false, line: '就差一根呆毛！' },
  { bDoor: true, line: '箱子太矮，\n天上倒是有……' },
];

/** 好像够不着？ Even from the crate he just misses the island. One of the clouds isn't mere scenery, and says so. */
export class map003 extends mapBase {
  nodeBubble = bind(Speech);
  nodeDoorEnd = bind();

  private _misses = 0;
  private _cloud: Node = null!;
  private _bMounted = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._cloud = this.nodeBubble.node.parent!;
    registerTouchHandler(this._cloud, () => this.nodeBubble.hush(), this);
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bMounted || !this._isOnCloud) return;
    this._bMounted = true;
    remark(this._cloud, '轻点踩！\n我是棉花糖做的', 1.4, { below: true });
  }

  private get _isOnCloud(): boolean {
    const { x, y } = this.nodeRole;
    const isAbove = Math.abs(x - this._cloud.x) < ON_CLOUD.reach;
    const isAtTop = Math.abs(y - this._cloud.y) < ON_CLOUD.slack;
    return isAbove && isAtTop && this._role.jumpCount === 0;
  }

  override jump(): void {
    super.jump();
    const { x, y } = this.nodeRole;
    if (x < FOOT_OF_ISLAND || y < ON_CRATE_Y || y > 0 || this._isOnCloud) return;
    const miss = MISSES[this._misses++ % MISSES.length];
    remark(miss.bDoor ? this.nodeDoorEnd : this.nodeRole, miss.line);
  }
}
