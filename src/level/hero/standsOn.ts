import type { Node } from '@/engine';
import type { GameHero } from './GameHero';

/** Half his width, and pixels that his feet may be off its top. */
const FEET = { reach: 25, slack: 12 };

/** Whether he has come down on a thing that lies beside his node in the tree. */
export function standsOn(hero: GameHero, thing: Node): boolean {
  const { x, y } = hero.node;
  const top = thing.y + (1 - thing.anchorY) * thing.height;
  const isAbove = Math.abs(thing.x - x) < thing.width / 2 + FEET.reach;
  return thing.active && hero.jumpCount === 0 && isAbove && Math.abs(top - y) < FEET.slack;
}
