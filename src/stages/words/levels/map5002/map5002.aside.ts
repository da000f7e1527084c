import { all, call, jumpTo, on, scaleTo } from '@/engine';
import { Aside, lastWord } from '@/level/kit';
import type { map5002 } from './map5002';

/** Of the helmet, above the middle of the tail. */
const HELMET_Y = 40;

/** With the helmet on, the tail that is left of the armour makes a scarecrow. */
export class Scarecrow extends Aside {
  override atWin({ node1: tail, nodeSoldier }: map5002) {
    const helmet = nodeSoldier.find('helmet')!;
    return [
      call(() => helmet.moveInto(tail)),
      on(helmet, all(jumpTo(0.6, 0, HELMET_Y, 120), scaleTo(0.6, 1))),
      lastWord(helmet, '转岗稻草人！', { toThe: 'left' }),
    ];
  }
}
