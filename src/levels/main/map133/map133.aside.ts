import { later, on, put } from '@/engine';
import { Aside, appear, lastWord, walkTo } from '@/level/kit';
import { MONSTER, type map133 } from './map133';

/** The monster comes to kick the plug once more, unless he lies below it already. */
export class OutOfReach extends Aside {
  override atWin({ nodeMonster: monster }: map133) {
    const comeBack = [
      appear(monster),
      on(monster, put({ opacity: 255 })),
      walkTo(monster, MONSTER.goal, { seconds: 0.8 }),
    ];
    return [
      later(() => monster.x > MONSTER.goal && comeBack),
      lastWord(monster, '插那么高……\n欺负我腿短！', { at: { x: 10, y: 112 }, toThe: 'left' }),
    ];
  }
}
