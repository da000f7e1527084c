import { call, type Node, on, sineInOut, tweenTo, until } from '@/engine';
import { Aside, remark, whenever } from '@/level/kit';
import type { TangleLevel } from './TangleLevel';

export const FACES = ['Asleep', 'Awake', 'Glad'] as const;

/** She has made the tangle, and sleeps beside it until wool rolls. In the end the board hangs beside her. */
export class YarnCat extends Aside {
  /** What she says once all is untangled. */
  surprise = '我绕了一上午！';
  /** Where the card of the win shows the whole board, clear of ribbon and buttons. */
  onTheWall = { x: 10, y: 6, scale: 0.52 };

  override during(level: TangleLevel) {
    const { node: cat, surprise } = this;
    let before = 0;
    const wake = call(() => {
      before = level.tangled;
      look(cat, 'Awake');
    });
    const judge = call(() => {
      if (level.tangled && level.tangled <= before) return;
      look(cat, 'Glad');
      remark(cat, level.tangled ? '越乱越好玩~' : surprise, 2);
    });
    return [
      whenever(
        () => level._bSwaping,
        wake,
        until(() => !level._bSwaping),
        judge,
      ),
    ];
  }

  override atWin(level: TangleLevel) {
    const hang = tweenTo(0.4, this.onTheWall).ease(sineInOut);
    return [on(level.find('CC_nodeBoard')!, hang)];
  }
}

function look(cat: Node, face: (typeof FACES)[number]): void {
  for (const each of FACES) cat.find(each)!.active = each === face;
}
