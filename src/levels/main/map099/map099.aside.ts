import { later, meanwhile } from '@/engine';
import { Aside, lastWord, say, standsAt, whenever } from '@/level/kit';
import type { map099 } from './map099';

/** Whoever sits before him leaves nothing, until the belt turns. */
export class Gluttons extends Aside {
  override during(level: map099) {
    const { nodeRole: hero, nodeSeat2: place } = level;
    const getsNothing = () =>
      level._bSeating &&
      level.allPlates.some(({ node, pieces }) => !pieces.length && standsAt(hero, node));
    return [
      meanwhile(whenever(getsNothing, say(hero, '空盘子……\n舔得比洗的还干净'))),
      whenever(
        () => level._bSwitchOpen,
        later(() => place.diner && say(place.diner, '黑了正好，\n吃多少没人看见！')),
      ),
    ];
  }

  /** Whoever sits beside him has to wait now. */
  override atWin({ nodeSeat1, nodeSeat2 }: map099) {
    const diner = nodeSeat1.diner ?? nodeSeat2.diner;
    return diner ? [lastWord(diner, '风水轮流转，\n寿司倒着转！')] : [];
  }
}
