import type { Node } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { remark } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Pixels of a drag that decide its axis. */
const THRESHOLD = 50;
/** Pixels by which the land can be moved: some of it always stays under the finger. */
const RANGE = { x: [-130, 200], y: [-120, 250] } as const;

/** 相对运动 The sea lies still this time, and the raft is stuck in the sky. So the land has to go to the raft. */
export class map516 extends mapBase {
  nodeBubble = bind();
  nodeDoorEnd = bind();
  nodeGroundLeft = bind();
  nodeGroundRight = bind();
  nodeWater = bind();

  /** Of the drag that is going on. */
  private _axis: 'x' | 'y' | null = null;
  private readonly _offset = { x: 0, y: 0 };

  /** The land and its doors. */
  private get _land(): Node[] {
    const { nodeGroundLeft, nodeGroundRight, nodeDoorEnd } = this;
    return [nodeGroundLeft, nodeGroundRight, this.find('doorFalse')!, nodeDoorEnd];
  }

  private get _isAshore(): boolean {
    const { x, y } = this.nodeRole;
    const reach = this.nodeRole.width / 2;
    return [this.nodeGroundLeft, this.nodeGroundRight].some(
      (ground) => Math.abs(y - ground.y) < 3 && Math.abs(x - ground.x) < ground.width / 2 + reach,
    );
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeGroundLeft, this.onTouchGround, this);
    registerTouchHandler(this.nodeGroundRight, this.onTouchGround, this);
    registerTouchHandler(this.nodeWater, () =>
      remark(this.nodeBubble, '这回大海不动了，\n可岸在晃，嘎~', 2),
    );
  }

  onTouchGround(event: EventTouchEx): void {
    if (event.name !== 'moved') {
      this._axis = null;
      return;
    }
    const [from, at] = [event.getStartLocation(), event.getLocation()];
    this._axis ??=
      (['x', 'y'] as const).find((a) => Math.abs(at[a] - from[a]) >= THRESHOLD) ?? null;
    if (this._axis) this._shift(this._axis, event.getDelta()[this._axis]);
  }

  private _shift(axis: 'x' | 'y', way: number): void {
    const { nodeRole: hero, _offset: moved } = this;
    const [least, most] = RANGE[axis];
    const step = Tools.clampf(way, least - moved[axis], most - moved[axis]);
    moved[axis] += step;
    // Sideways the ground takes him along by itself.
    if (axis === 'y' || !this._isAshore) hero[axis] += step;
    for (const thing of this._land) thing[axis] += step;
    // A quick finger would carry him through the edge of the screen.
    const edge = (mgrDirector.width - hero.width) / 2;
    hero.x = Tools.clampf(hero.x, -edge, edge);
  }
}
