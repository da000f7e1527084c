import { bind, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GROUND_Y, remark, Speech } from '@/level/kit';

/** Where the crate brings him near the island, and not near enough. */
const FOOT_OF_ISLAND = -10;
const ON_CRATE_Y = GROUND_Y + 40;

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

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const cloud = this.nodeBubble.node.parent!;
    registerTouchHandler(cloud, () => this.nodeBubble.hush(), this);
  }

  override jump(): void {
    super.jump();
    const { x, y } = this.nodeRole;
    if (x < FOOT_OF_ISLAND || y < ON_CRATE_Y || y > 0) return;
    const miss = MISSES[this._misses++ % MISSES.length];
    remark(miss.bDoor ? this.nodeDoorEnd : this.nodeRole, miss.line);
  }
}
