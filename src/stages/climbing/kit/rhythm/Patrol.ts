import { Component, sineInOut, type Vec2 } from '@/engine';
import { Tools } from '@/framework';

/** Share of a one-way trip in which the thing appears, and in which it goes. */
const FADE = 0.1;

/** Moves its node over the same way again and again, beginning where the prefab has it. */
export class Patrol extends Component {
  /** `shuttle` goes there and back; `oneWay` begins anew; `circle` goes round the point at the way's end. */
  way: 'shuttle' | 'oneWay' | 'circle' = 'shuttle';
  dx = 0;
  dy = 0;
  /** Seconds: of one round, of which a shuttle rests at each end, and that it has been on its way at the start. */
  period = 4;
  rest = 0;
  ahead = 0;
  /** Its child "look", drawn facing left, turns to where it goes. */
  turns = false;

  private _time = 0;
  private _home: Vec2 = { x: 0, y: 0 };

  override onLoad(): void {
    this._home = this.node.position;
    this.update(0);
  }

  override update(dt: number): void {
    const { node } = this;
    this._time += dt;
    const { x, y } = this.getPlaceIn(0);
    if (this.turns && x !== node.x) node.getChildByName('look')!.scaleX = x > node.x ? -1 : 1;
    node.setPosition(x, y);
    if (this.way !== 'oneWay') return;
    const share = this._shareIn(0);
    node.opacity = 255 * Math.min(1, share / FADE, (1 - share) / FADE);
  }

  /** Where it will be in so many seconds. */
  getPlaceIn(seconds: number): Vec2 {
    const { dx, dy, _home: home } = this;
    const share = this._shareIn(seconds);
    if (this.way === 'circle') {
      const [cos, sin] = [Math.cos(2 * Math.PI * share), Math.sin(2 * Math.PI * share)];
      return { x: home.x + dx - dx * cos + dy * sin, y: home.y + dy - dy * cos - dx * sin };
    }
    const gone = this.way === 'oneWay' ? share : this._shuttle(share);
    return { x: home.x + dx * gone, y: home.y + dy * gone };
  }

  private _shareIn(seconds: number): number {
    return ((this._time + this.ahead + seconds) / this.period) % 1;
  }

  private _shuttle(share: number): number {
    const resting = this.rest / this.period;
    const leg = sineInOut(Tools.clampf(((share % 0.5) - resting) / (0.5 - resting), 0, 1));
    return share < 0.5 ? leg : 1 - leg;
  }
}
