import { later, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map531 } from './map531';

/** Beyond this x he is over the open sea, and so many pixels down he sees that he won't get across. */
const SHORT = { x: 290, drop: 70 };
/** Height of the only cloud from which one can walk to the exit. */
const TAKE_OFF = 450;

/** Each leap for the exit is wrong. */
export class FallsShort extends Aside {
  override during({ nodeRole: hero, _role: role }: map531) {
    let stoodAt = 0;
    const isShort = () => {
      if (!role.jumpCount && Math.abs(role.velocity.y) < 1) stoodAt = hero.y;
      return hero.x > SHORT.x && hero.y < stoodAt - SHORT.drop;
    };
    return [
      until(isShort),
      later(() => {
        if (stoodAt < TAKE_OFF) return say(hero, '不够高，\n飞不到对岸！', { hold: 0.8 });
        return role.jumpCount ? say(hero, '跳过头啦！', { hold: 0.8 }) : null;
      }),
    ];
  }
}
