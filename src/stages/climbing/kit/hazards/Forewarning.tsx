import { Component, instantiate, type Node } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { Picture } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Patrol } from '../rhythm/Patrol';

/** Seconds for which it is announced. */
const NOTICE = 0.9;
/** Pixels from the upper edge of the view to the sign, which lies below the buttons. */
const BELOW_EDGE = 106;
/** Radians a second, and share of its size by which the sign throbs. */
const THROB = { speed: 14, by: 0.12 };
const SIZE = 0.42;

const sign = <Picture name="notice" path="2d/game/effect/warning" zIndex={20} active={false} />;

/** For what falls again and again: shows beforehand where it is going to come into view. */
export class Forewarning extends Component {
  private _sign: Node = null!;
  /** y from which it falls. */
  private _top = 0;
  private _time = 0;

  override start(): void {
    this._top = this.node.y;
    this._sign = this.node.parent!.addChild(instantiate(sign));
  }

  override lateUpdate(dt: number): void {
    const { node, _sign: notice } = this;
    const now = node.y;
    const soon = node.getComponent(Patrol)!.getPlaceIn(NOTICE).y;
    const { y } = levelOf(node).getCameraNode();
    const half = mgrDirector.fullHeight / 2;
    const bOutOfSight = now > y + half || soon > now;
    notice.active = bOutOfSight && Math.abs(soon - y) < half;
    if (!notice.active) return;
    this._time += dt;
    notice.scale = SIZE * (1 + THROB.by * Math.sin(this._time * THROB.speed));
    notice.setPosition(node.x, Math.min(y + half - BELOW_EDGE, this._top));
  }
}
