import { meanwhile, moveTo, on, until } from '@/engine';
import { Aside, lastWord, overlaps, say } from '@/level/kit';
import { dissolve, pounce } from '@/stages/words/kit';
import type { map5001 } from './map5001';

/** Where he waits from now on, seen from where he has danced among the cars. */
const PAVEMENT_UP = 92;

/** 小黑 reads what lies under his name. At last the saying closes up, and he keeps to it all too well. */
export class HeiReads extends Aside {
  override during(level: map5001) {
    const { nodeWordHei: hei, nodeWordShi: shi, nodeTargetTu: gap, nodeWordMo: mo } = level;
    const isBlackMarket = () => gap.active && overlaps(shi, gap);
    const isTooLong = () =>
      mo.parent === level.nodeTargetMo && overlaps(level.nodeWordZe, level.nodeTargetZe);
    return [
      meanwhile(until(isBlackMarket), say(hei, '黑市？\n我可不逛黑市！')),
      until(() => mo.active),
      say(hei, '肚子里有墨水了？', { passing: true }),
      until(isTooLong),
      say(hei, '成语哪有这么长？\n舌头打结了！', { passing: true }),
    ];
  }

  override atWin(level: map5001) {
    const { nodeWordHei: hei, nodeTargetShi: square } = level;
    return [
      meanwhile(dissolve(0.3, level.nodeWordShi, level.nodeWordZe)),
      meanwhile(on(level.find('gui')!, moveTo(0.4, square.x, square.y))),
      pounce(hei, { x: hei.x, y: hei.y + PAVEMENT_UP }, 0.4),
      lastWord(hei, '绿灯也不走，\n等通知！', { at: { x: -62, y: 0 }, toThe: 'left' }),
    ];
  }
}
