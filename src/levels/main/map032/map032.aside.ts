import { delay, later } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, say, whenever } from '@/level/kit';

/** Where his bubble hides none of the pads. */
const ABOVE_PADS = { x: 0, y: 178 };

export class Squeezed extends Aside {
  override during({ nodeRole: hero, _role: role }: mapBase) {
    const { x } = hero;
    const isStuck = () => (role.bMoving || role.jumpCount > 0) && Math.abs(hero.x - x) < 20;
    const groan = () => isStuck() && say(hero, '挤死我了……', { hold: 1.4, at: ABOVE_PADS });
    return [whenever(isStuck, delay(0.2), later(groan))];
  }
}
