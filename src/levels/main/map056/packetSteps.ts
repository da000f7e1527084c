import { type Action, all, delay, jumpTo, type Node, on, put, scaleTo, seq, show } from '@/engine';
import { Tools } from '@/framework';
import { GROUND_Y } from '@/level/kit';

/** Seconds for which each packet still sticks in the pot. */
const STICKS = [0, 0.3, 0.1, 0.2, 0.4, 0].map((seconds) => seconds / 4);
/** Pixels: the pot's mouth above his feet, how far they scatter, and from the middle to where a finger finds them. */
const MOUTH = 35;
const SCATTER = 200;
const IN_REACH = 470;

/** The packet with that number hops out of the hero's pot and onto the floor. */
export function spill(packet: Node, n: number, hero: Node): Action {
  const x = Tools.clampf(hero.x + Tools.random(-SCATTER, SCATTER), -IN_REACH, IN_REACH);
  const hop = jumpTo(0.3, x, GROUND_Y - 3, 100 + 25 * (n - 2.5));
  return on(
    packet,
    put({ x: hero.x, y: hero.y + MOUTH, scaleX: 0, scaleY: 0 }),
    show(),
    delay(STICKS[n]),
    all(hop, scaleTo(0.2, Tools.random(60, 100) / 100)),
  );
}

/** It flies to him and is pocketed. */
export const handOver = (packet: Node, to: Node): Action =>
  on(packet, all(jumpTo(0.3, to.x, to.y + to.height / 2, 150), seq(delay(0.2), scaleTo(0.1, 0))));
