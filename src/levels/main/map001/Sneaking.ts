import { Component, type Node } from '@/engine';
import { GameHero } from '@/level/hero/GameHero';
import { facingOf } from '@/level/kit';

/** Pixels by which it stays behind him, and px/s: he is faster. */
const BEHIND = 105;
const PACE = 140;

/** Goes after the hero while he looks the other way. When he turns round, it has always stood there. */
export class Sneaking extends Component {
  hero: Node = null!;
  /** How it looks when he looks, and when he doesn't. */
  still: Node = null!;
  afoot: Node = null!;
  onCaught: () => void = () => {};

  private _bHasMoved = false;

  override update(dt: number): void {
    const { node, hero, still, afoot } = this;
    const isWatched = facingOf(hero) < 0;
    const isGone = hero.getComponent(GameHero)!.bHelpless;
    const way = isWatched || isGone ? 0 : Math.max(0, hero.x - BEHIND - node.x);
    node.x += Math.min(way, PACE * dt);
    afoot.active = way > 0;
    still.active = !afoot.active;
    if (way > 0) this._bHasMoved = true;
    if (!isWatched || !this._bHasMoved) return;
    this._bHasMoved = false;
    this.onCaught();
  }
}
