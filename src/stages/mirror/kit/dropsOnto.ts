import type { Node } from '@/engine';
import type { GameHero } from '@/level/hero/GameHero';

/** Pixels below a thing's top within which his feet count as on it: more than he falls in a frame. */
const DEPTH = 26;

/** Whether the hero is just coming down on top of a thing without a body, which he walks through otherwise. */
export function dropsOnto({ node: hero, _body }: GameHero, thing: Node): boolean {
  const below = thing.y + thing.height - hero.y;
  const isOver = Math.abs(hero.x - thing.x) < (thing.width + hero.width) / 2 - 10;
  return _body.linearVelocity.y < -1 && isOver && below >= 0 && below < DEPTH;
}
