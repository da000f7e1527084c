import {
  type Action,
  Component,
  call,
  delay,
  forever,
  type Node,
  put,
  seq,
  tweenTo,
} from '@/engine';
import { face, seat, unseat } from '@/level/kit/actors';
import { appear, vanish } from '@/level/kit/cutscene';
import { GROUND_Y } from '@/level/measures';
import { overlaps } from '@/level/touch';

/** In and out of bed, unless the level says otherwise. */
const HOP = { seconds: 0.2, height: 40 };

/** The life of a `Bed`. */
export class Bedtime extends Component {
  area: Node = null!;
  mattress: Node = null!;
  quilt: Node = null!;
  sign: Node = null!;
  /** The x in the level at which he stands when he has got up. */
  bedside = 0;

  /** From the start of his hop into it to the end of his hop out of it. */
  get isTaken(): boolean {
    return this.mattress.children.length > 0 || this._bLeaving;
  }

  private _bLeaving = false;

  /** Whether he has walked into the empty bed. */
  isReachedBy(who: Node): boolean {
    return !this.isTaken && overlaps(who, this.area);
  }

  lieDown(who: Node, { pose = 'sleep', seconds = HOP.seconds } = {}): Action {
    const hop = { ...HOP, seconds, pose };
    return seq(seat(who, this.mattress, hop), face(who, 'right'), appear(this.quilt));
  }

  getOut(who: Node): Action {
    return seq(
      call(() => (this._bLeaving = true)),
      vanish(this.quilt),
      unseat(who, { ...HOP, x: this.bedside, y: GROUND_Y }),
      call(() => (this._bLeaving = false)),
    );
  }

  /** Now he sleeps soundly, for good. */
  snore(): Action {
    const unseen = { scaleX: 0, scaleY: 0, opacity: 0 };
    const breath = seq(put(unseen), tweenTo(1, { scaleX: 1, scaleY: 1, opacity: 255 }), delay(1));
    return call(() => {
      Object.assign(this.sign, unseen).active = true;
      this.sign.runAction(forever(breath));
    });
  }
}
