import { Component, call, delay, destroySelf, type Node, seq, type Vec2 } from '@/engine';
import { Bubble } from './Bubble';
import type { Line } from './Line';
import type { Speaker } from './placeBubble';

/** Tag of the wait before it speaks by itself. */
const BY_ITSELF = 7101;

/** Lets its node speak, one bubble at a time. As it comes, the tail points at the node's origin. */
export class Speech extends Component implements Speaker {
  /** What it says unless it is told something else. */
  text: Line = '……';
  /** Seconds after which it says that by itself; -1 for when the level wants it. */
  after = -1;
  side: 'left' | 'right' = 'left';
  cornered = false;
  /** From the node's origin to where the tail points, in pixels of the screen. */
  offset: Vec2 = { x: 0, y: 0 };
  bBelow = false;

  private _bubble: Bubble | null = null;

  get above(): Vec2 {
    const { x, y } = this.node.worldPosition;
    return { x: x + this.offset.x, y: y + this.offset.y };
  }

  get below(): Vec2 {
    const { anchorY, height, worldPosition: origin } = this.node;
    const foot = this.node.convertToWorldSpaceAR({ x: 0, y: -anchorY * height });
    // However he has rolled.
    return { x: this.above.x, y: origin.y - Math.hypot(foot.x - origin.x, foot.y - origin.y) };
  }

  /** What is being said. */
  get line(): Line | null {
    return this._bubble?.isValid ? this._bubble.line : null;
  }

  /** Its words may be said again: they are on their way out. */
  get bFading(): boolean {
    return !!this._bubble?.isValid && this._bubble.bFading;
  }

  /** What he says of his own accord at the beginning, and the answer before, make way for an answer to the player. */
  makesWay(about?: Node): boolean {
    return !!this._bubble?.isValid && this._bubble.makesWay(about);
  }

  override onLoad(): void {
    const speak = call(() => this.say());
    if (this.after >= 0) this.node.runAction(seq(delay(this.after), speak).withTag(BY_ITSELF));
  }

  override onDestroy(): void {
    this._bubble?.node.destroy();
  }

  /** One line after another, each for a while; the last one stays. Without lines it says what it said before. */
  say(lines: Line | readonly Line[] = this.text, hold = 1): void {
    const list = [lines].flat();
    const last = list.at(-1);
    if (last) this.text = last;
    const bubble = this._open();
    bubble.bLasting = true;
    const steps = list.flatMap((line, i) => [delay(i === 0 ? 0 : hold), bubble.popUp(line)]);
    bubble.node.runAction(seq(...steps));
  }

  hush(): void {
    this.node.stopActionByTag(BY_ITSELF);
    if (!this._bubble) return;
    this._bubble.bClosing = true;
    this._bubble.node.stopAllActions();
    this._bubble.node.runAction(seq(this._bubble.shrink(), destroySelf()));
  }

  /** @internal A new bubble, in place of the one before. */
  _open(): Bubble {
    this.node.stopActionByTag(BY_ITSELF);
    this._bubble?.node.destroy();
    this._bubble = Bubble.open(this);
    return this._bubble;
  }
}
