import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { remark } from '@/level/kit';

/** px/s² with which the cloud sinks under the hero, and px/s with which it comes back without him. */
const SINK = 60;
const RETURN = 160;
/** Height of his feet above the cloud up to which he stands on it. */
const STEP = 10;
/** It speaks so while he stands on it. */
const UNDER_IT = { below: true, at: { x: 0, y: -64 } };

/** 飞跃还是坠落 No cloud flies him up to the island. It is the island that has to come down. Then he can soar. */
export class map033 extends mapBase {
  nodeBubble = bind();
  nodeLift = bind();

  private _restY = 0;
  private _speed = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._restY = this.nodeLift.y;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._isLoaded) this._sink(dt);
    else this._return(dt);
  }

  private _sink(dt: number): void {
    this._speed += SINK * dt;
    this.nodeLift.y -= this._speed * dt;
    remark(this.nodeBubble, '超重啦！', 1.4, UNDER_IT);
  }

  private _return(dt: number): void {
    this._speed = 0;
    this.nodeLift.y += Tools.clampf(this._restY - this.nodeLift.y, -RETURN * dt, RETURN * dt);
  }

  private get _isLoaded(): boolean {
    const { nodeRole, nodeLift } = this;
    const isAbove = Math.abs(nodeRole.x - nodeLift.x) < nodeLift.width * 0.4;
    return isAbove && Math.abs(nodeRole.y - nodeLift.y) < STEP;
  }
}
