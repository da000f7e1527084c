import { Component, type Vec2 } from '@/engine';
import { mgrGame } from '@/level/mgrGame';

/** Stands where an earlier attempt was given up, or out of sight if there was none. */
export class Footprint extends Component {
  /** Which of the last three restarts, the oldest first. */
  index = 0;
  private _place: Vec2 = { x: 0, y: 0 };

  override onLoad(): void {
    this.node.position = this._place = mgrGame.getMap025Arr()[this.index];
  }

  /** The next attempt won't find it. Others may have gone meanwhile, so its index no longer tells where it is listed. */
  useUp(): void {
    const listed = mgrGame.getMap025Arr().indexOf(this._place);
    if (listed >= 0) mgrGame.deleteMap025Arr(listed);
  }
}
