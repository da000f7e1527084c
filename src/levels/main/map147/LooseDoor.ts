import { Component, call, delay, forever, type Node, seq } from '@/engine';
import { cutScene, type Draggable, dragAndDrop, GROUND_Y, hush, remark, wobble } from '@/level/kit';

const CREAK_SOUND = 270;
/** Seconds. */
const CREAKS_EVERY = 2.5;
/** Within which it is down, from wherever it was let go. */
const FALL = 1.3;

/** The door that nobody has nailed down. It creaks for as long as something heavy is wanted. */
export class LooseDoor extends Component {
  hero: Node = null!;
  /** Asked: the level still needs it. */
  isOfUse = () => true;
  isWanted = () => false;
  /** Let go of, it has come down to the ground. */
  onGrounded = () => {};
  /** The player has found out that it can be carried. */
  private _bLifted = false;
  private _drag: Draggable = null!;
  /** Seconds for which it may still be falling. */
  private _falling = 0;

  override start(): void {
    const { node, hero } = this;
    this._drag = dragAndDrop(node, {
      when: () => this.isOfUse(),
      miss: 'fall',
      bounds: { left: -460, right: 460, top: 220 },
      onStart: () => {
        this._bLifted = true;
        // His words would hide where it shall land.
        cutScene(node.parent!, hush(hero));
      },
      onTap: () => this.creak('咦，门没钉牢？'),
      onMiss: () => {
        this._falling = FALL;
      },
    });
    const creak = call(() => this.isWanted() && !this._bLifted && this.creak());
    node.parent!.runAction(forever(seq(delay(CREAKS_EVERY), creak)));
  }

  override update(dt: number): void {
    if (this._falling <= 0 || this._drag.isHeld) return;
    this._falling -= dt;
    if (this.node.y > GROUND_Y + 2) return;
    this._falling = 0;
    this.onGrounded();
  }

  /** @param thought of his, wherever he stands */
  creak(thought?: string): void {
    wobble(this.node, CREAK_SOUND);
    if (thought && this.isOfUse()) remark(this.hero, thought);
  }
}
