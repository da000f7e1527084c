import {
  all,
  backOut,
  Component,
  delay,
  destroySelf,
  fadeOut,
  Node,
  Sprite,
  scaleTo,
  seq,
  type Vec2,
} from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';

const BUMP_SOUND = 100;
/** Seconds in which it pops up, is read once the finger has gone, and goes. */
const POP = 0.2;
const READ = 1.6;
const FADE = 0.25;

/** A star where a body holds the pen up. It stays for as long as the pen does. */
export class Snag extends Component {
  private _bGoing = false;

  /** @param at a point of the world */
  static show(parent: Node, at: Vec2): Snag {
    const star = new Node('snag');
    star.transient = true;
    star.addComponent(Sprite, { path: '2d/game/line/snag' });
    star.position = parent.convertToNodeSpaceAR(at);
    star.setScale(0.2);
    parent.addChild(star);
    star.runAction(scaleTo(POP, 1).ease(backOut));
    mgrSound.play(BUMP_SOUND);
    return star.addComponent(Snag);
  }

  /** At once where the pen gets on, later where the stroke has ended for it. */
  leave(bRead = false): void {
    if (this._bGoing) return;
    this._bGoing = true;
    const shrink = all(fadeOut(FADE), scaleTo(FADE, 0.5));
    this.node.runAction(seq(delay(bRead ? READ : 0), shrink, destroySelf()));
  }
}
