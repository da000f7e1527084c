import {
  type Collider,
  Component,
  type Contact,
  call,
  type Node,
  seq,
  tweenFloat,
  type Vec2,
} from '@/engine';
import { mgrGame } from '@/level/mgrGame';
import { mgrSound } from '@/shell/sound/mgrSound';
import { bodyOf } from './bodies';

/** Pixels between two points of the way. */
export const WAY_STEP = 8;
/** px/s inside the pipe. */
const SPEED = 640;
const SOUND = { in: 120, out: 121 };

/** On the mouth of a `Pipe`: an egg that lands or rolls on it is sucked through and spat out. */
export class PipeRide extends Component {
  /** Through the level, to where the egg is clear of the outlet. */
  way: Vec2[] = [];
  /** px/s */
  spits = 0;

  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    const egg = other.node;
    const bOverOpening = egg.y > this.node.y && Math.abs(egg.x - this.node.x) < this.node.width / 2;
    if (!mgrGame.isTargetHero(other) || !bOverOpening || !bodyOf(egg).enabled) return;
    contact.disabled = true;
    this._carry(egg, [{ x: egg.x, y: egg.y }, ...this.way]);
  }

  private _carry(egg: Node, way: Vec2[]): void {
    const last = way.length - 1;
    const siblings = egg.parent!.children;
    const place = siblings.indexOf(egg);
    // In front of this pipe's tube, and behind whatever crosses that.
    egg.setSiblingIndex(siblings.indexOf(this.node));
    const follow = (step: number) => {
      const { x, y } = way[Math.round(step)];
      egg.setPosition(x, y);
    };
    bodyOf(egg).enabled = false;
    mgrSound.play(SOUND.in);
    egg.runAction(
      seq(
        tweenFloat((last * WAY_STEP) / SPEED, 0, last, follow),
        call(() => {
          egg.setSiblingIndex(place);
          this._spit(egg, way[last - 1], way[last]);
        }),
      ),
    );
  }

  private _spit(egg: Node, from: Vec2, to: Vec2): void {
    const pace = this.spits / WAY_STEP;
    bodyOf(egg).enabled = true;
    bodyOf(egg).linearVelocity = { x: (to.x - from.x) * pace, y: (to.y - from.y) * pace };
    mgrSound.play(SOUND.out);
  }
}
