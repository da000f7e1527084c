import { call, on, put } from '@/engine';
import { Aside, lastWord, walkTo } from '@/level/kit';
import { HEIGHT, type map037 } from './map037';

/** Robbed of his loot, he comes out of the hut once more to complain. */
export class Complaint extends Aside {
  override atWin(level: map037) {
    const { nodeMonster: thief, nodeMid: hut } = level;
    const x = Math.max(thief.x, hut.width / 2);
    const stand = () => {
      level._bRunAway = true;
      thief.stopAllActions();
    };
    return [
      call(stand),
      on(thief, put({ x, y: HEIGHT.outside, scaleX: -1, scaleY: 1 })),
      walkTo(thief, 285, { speed: 250 }),
      lastWord(thief, '我要报警！\n他抢我偷的钥匙！', { at: { x: -52, y: -6 }, toThe: 'left' }),
    ];
  }
}
