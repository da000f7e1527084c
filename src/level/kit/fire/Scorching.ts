import { type Collider, color, type Node } from '@/engine';
import { ComponentBase } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { figureOf } from '../actors/actor';

/** Seconds in the fire, without a break. */
const DONE_AFTER = 3;
/** What is left of green and blue in who is nearly done. */
const GLOW = 0.55;

/** Keeps the time of all that a `GameFireMsg` reports in its fire. They glow more and more, and cool when they leave. */
export class Scorching extends ComponentBase {
  /** Once for each, when its time is up. */
  onDone: (who: Node) => void = () => {};

  private readonly _seconds = new Map<Node, number>();
  private readonly _done = new Set<Node>();

  override onLoad(): void {
    super.onLoad();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.fireBox]]: this.onMsgFireBox });
  }

  onMsgFireBox({ otherCollider, star }: { otherCollider: Collider; star?: boolean }): void {
    const { node } = otherCollider;
    if (star && !this._done.has(node)) this._seconds.set(node, 0);
    else this._cool(node);
  }

  override update(dt: number): void {
    for (const [who, before] of this._seconds) {
      const seconds = before + dt;
      this._seconds.set(who, seconds);
      glow(who, seconds / DONE_AFTER);
      if (seconds < DONE_AFTER) continue;
      this._cool(who);
      this._done.add(who);
      this.onDone(who);
    }
  }

  private _cool(who: Node): void {
    if (this._seconds.delete(who) && who.isValid) glow(who, 0);
  }
}

function glow(who: Node, share: number): void {
  const rest = Math.round(255 * (1 - share * (1 - GLOW)));
  (figureOf(who)?.node ?? who).color = color(255, rest, rest);
}
