import { Component, type Node } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import type { GameHero } from '@/level/hero/GameHero';

/** The hero, if his feet are in the node's box. On his way through a portal he is nowhere. */
export function heroIn(zone: Node): GameHero | null {
  const hero = levelOf(zone)._role;
  if (!hero?._body.enabled) return null;
  const left = zone.x - zone.anchorX * zone.width;
  const bottom = zone.y - zone.anchorY * zone.height;
  const [x, y] = [hero.node.x - left, hero.node.y - bottom];
  return x >= 0 && x <= zone.width && y >= 0 && y <= zone.height ? hero : null;
}

/** An area of the level that knows when the hero comes and goes. */
export abstract class Zone extends Component {
  protected _guest: GameHero | null = null;

  protected abstract _onEnter(hero: GameHero): void;
  protected _onLeave(_hero: GameHero): void {}

  override update(_dt: number): void {
    const [before, now] = [this._guest, heroIn(this.node)];
    this._guest = now;
    if (now && !before) this._onEnter(now);
    else if (before && !now) this._onLeave(before);
  }
}
