import { Component } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { GROUND_Y } from '@/level/kit';

/** The camera's y on the screen below. */
export const DOWNSTAIRS = -768;
export const FLOOR = DOWNSTAIRS + GROUND_Y;
export const SHAFT = { from: -90, to: 370 };
/** px/s at which the hero falls against it, which leaves time for a second thought, and at which its streaks rise. */
const SPEED = { hero: 85, streaks: 240 };
/** Pixels below the rim from which they rise. */
const DEPTH = 300;

/** The wind that blows up the shaft. Its children are the streaks that show it. */
export class Updraft extends Component {
  override update(dt: number): void {
    for (const streak of this.node.children) {
      streak.y += SPEED.streaks * dt;
      if (streak.y > GROUND_Y) streak.y -= DEPTH;
      streak.opacity = Math.min(170, 2 * (GROUND_Y - streak.y));
    }
    const hero = levelOf(this.node)._role;
    const { x, y } = hero.velocity;
    const isInShaft = hero.node.y < GROUND_Y && hero.node.y > GROUND_Y - DEPTH;
    const isGliding = hero.weight < 1;
    if (isInShaft && !isGliding && !hero.bHelpless && y < -SPEED.hero)
      hero.velocity = { x, y: -SPEED.hero };
  }
}
