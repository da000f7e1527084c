import type { Node } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { remark, TRIED } from '@/level/kit';

/** From here on the door sees him coming. */
const IN_SIGHT_X = 20;

/** 进门就过关了！ Nothing but a walk to the door. Whoever pokes things on the way learns that they answer. */
export class map001 extends mapBase {
  nodeDoorEnd = bind();
  nodeTree = bind();
  nodeApple = bind();

  private _shakes = 0;
  private _bGreeted = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const crown: Node = this.nodeTree.children[0];
    crown.on(TRIED, this.onShaken, this);
  }

  onShaken(): void {
    if (++this._shakes === 2) this.nodeApple.active = true;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bGreeted || this.nodeRole.x < IN_SIGHT_X) return;
    this._bGreeted = true;
    remark(this.nodeDoorEnd, '慢点走！后面的门\n可没我这么老实');
  }
}
