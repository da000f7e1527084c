import { call, meanwhile, on, put, until } from '@/engine';
import { Aside, appear, lastWord, onTap, remark, setBodily, walkTo, whenever } from '@/level/kit';
import type { map058 } from './map058';

const GRUMBLES = ['呼……谁呀？', '家里没人！'];

/** Nobody wants a visitor tonight. In the end the hero has one himself. */
export class Visits extends Aside {
  override during(level: map058) {
    const { nodeRole: hero, nodeFlip: flip, nodeDoorFalse: doors } = level;
    const answerKnocks = () =>
      doors.forEach((door, i) => {
        onTap(door.node, () => door.bOpened || remark(door.node, GRUMBLES[i]));
      });
    return [
      call(answerKnocks),
      meanwhile(
        until(() => doors.some(({ node }) => Math.abs(node.x - hero.x) < 40)),
        call(() => remark(hero, '门关着呢……\n敲敲看？')),
      ),
      // The camera lets him go a good way out of the picture.
      whenever(
        () => hero.x > flip.back && !flip.isFlipped,
        call(() => remark(hero, '咦，前面还有路……', 2)),
      ),
    ];
  }

  override atWin(level: map058) {
    const [guest] = level.nodeMonster;
    const { x } = level.find('CC_nodeDoorEnd')!;
    return [
      appear(guest),
      call(() => setBodily(guest, false)),
      on(guest, put({ x: x - 330 })),
      on(guest.getChildByName('size')!, put({ scale: 1 })),
      walkTo(guest, x - 150),
      lastWord(guest, '我来串门啦！\n空着手的~', { at: { x: -20, y: 105 } }),
    ];
  }
}
