/*
 * Adds two side scenes to map049: a farewell once the door on wheels has passed the cliff, and at
 * the win its return afloat.
 */
import { call, moveBy, on, quadOut, until } from '@/engine';
import { Aside, appear, remark } from '@/level/kit';
import type { map049 } from './map049';

/** The door that went overboard keeps its word. */
export class ComesBack extends Aside {
  override during(level: map049) {
    const farewell = () =>
      remark(level.nodeDoorFalse1, '我一定会\n回来的——', 0.7, { toThe: 'right' });
    return [until(() => level.isDoorGone), call(farewell)];
  }

  override atWin(level: map049) {
    const door = level.find('doorAfloat')!;
    // From its place at x = -72 the door drifts to 88.
    return [appear(door), on(door, moveBy(1.5, 160, 0).ease(quadOut))];
  }
}
