import {
  all,
  Component,
  call,
  delay,
  fadeOut,
  hide,
  jumpTo,
  type Node,
  scaleTo,
  seq,
} from '@/engine';
import { Tools } from '@/framework';
import { GROUND_Y } from '@/level/measures';
import { mgrGame } from '@/level/mgrGame';
import { puff } from '@/level/motion/puff';
import { middleOf, setBodily } from '../actors/actor';
import { footOf } from '../actors/hopTo';

/** Pixels between head and box that a jump bridges. */
const REACH = 5;
/** Seconds from the blow to the break, and in which the pieces fade. */
const BREAK = { after: 0.2, fade: 0.3 };
/** The hop of what was inside: pixels and seconds. */
const SPRING = { ahead: 150, height: 150, seconds: 0.3, grows: 0.2 };

/** Breaks a `ButtBox`, once, when the hero jumps from right under it. */
export class HeadButt extends Component {
  onBroken: () => void = () => {};
  bBroken = false;

  /** For the level's `jump`, after the base. */
  tryButt(hero: Node): void {
    const { node } = this;
    const reach = Tools.calcNodeBoundingBoxToWorld(node, REACH);
    if (this.bBroken || !reach.intersects(hero.getOwnBoxToWorld())) return;
    if (!mgrGame.isAtBottom(node, hero)) return;
    this.bBroken = true;
    const burst = call(() => this._burst());
    node.runAction(seq(delay(BREAK.after), burst, fadeOut(BREAK.fade), hide()));
  }

  /** A thing springs out of the box's top and lands on the ground ahead of it. It has its parent already. */
  springOut(thing: Node): void {
    const { node } = this;
    const { ahead, height, seconds, grows } = SPRING;
    const floor = GROUND_Y + footOf(thing);
    thing.worldPosition = node.convertToWorldSpaceAR({ x: 0, y: node.height / 2 });
    thing.scale = 0.5;
    thing.active = true;
    thing.runAction(all(jumpTo(seconds, thing.x + ahead, floor, height), scaleTo(grows, 1)));
  }

  private _burst(): void {
    const { node } = this;
    node.getChildByName('spr1')!.active = false;
    node.getChildByName('spr2')!.active = true;
    setBodily(node, false);
    puff(node, middleOf(node));
    this.onBroken();
  }
}
