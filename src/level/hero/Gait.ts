import type { Node } from '@/engine';

/** Which way the hero moves by himself. */
export const HeroHorizontalState = {
  static: 0,
  left: 1,
  right: 2,
  up: 3,
  down: 4,
  slide: 5,
} as const;
export type HeroHorizontalState = (typeof HeroHorizontalState)[keyof typeof HeroHorizontalState];

/** Times his pace. */
const SLIDING = 2;

/** Knows which way the hero moves by himself: the last that he was told, until he is told to end that very one. */
export class Gait {
  state: HeroHorizontalState = HeroHorizontalState.static;

  get bMoving(): boolean {
    return this.state !== HeroHorizontalState.static;
  }

  /** False when he goes another way by now, or stands. */
  end(state: HeroHorizontalState): boolean {
    if (this.state !== state || !this.bMoving) return false;
    this.state = HeroHorizontalState.static;
    return true;
  }

  /** One frame on his way. @param way pixels at his pace */
  carry(node: Node, way: number, slideDirection: 'left' | 'right'): void {
    switch (this.state) {
      case HeroHorizontalState.left:
        node.x -= way;
        break;
      case HeroHorizontalState.right:
        node.x += way;
        break;
      case HeroHorizontalState.up:
        node.y += way;
        break;
      case HeroHorizontalState.down:
        node.y -= way;
        break;
      case HeroHorizontalState.slide:
        node.x += slideDirection === 'left' ? -SLIDING * way : SLIDING * way;
    }
  }
}
