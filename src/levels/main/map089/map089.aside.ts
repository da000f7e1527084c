import { all, on, quadOut, tweenBy } from '@/engine';
import { Aside, lastWord } from '@/level/kit';
import type { map089 } from './map089';

/** Past the picture of the win. */
const TOUR = { from: -300, way: 520, y: -10 };

/** The lock comes by on its wing. Not everybody likes to fly. */
export class AfraidOfHeights extends Aside {
  override atWin({ nodeLock: lock, nodeLockWindPos: grip, _nodeWing }: map089) {
    const { node: wing } = _nodeWing.get(lock)!;
    const fly = tweenBy(1.6, { x: TOUR.way }).ease(quadOut);
    for (const each of [wing, lock]) each.stopAllActions();
    lock.setPosition(TOUR.from, TOUR.y);
    wing.worldPosition = grip.worldPosition;
    return [
      all(on(lock, fly), on(wing, fly.clone())),
      lastWord(lock, '自由飞翔？\n我恐高啊！', { at: { x: -58, y: -42 }, toThe: 'left' }),
    ];
  }
}
