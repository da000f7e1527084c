import { Aside, lastWord } from '@/level/kit';
import type { map023 } from './map023';

/** Height below which a button serves as a stone. */
const IN_THE_WATER = 0;
const COMPLAINTS: Record<string, string> = {
  CC_nodeTip: '我是来提示的，\n不是来垫脚的！',
  CC_nodeRestart: '踩着“重来”，\n居然没重来？',
  CC_nodeStop: '踩着“暂停”，\n还跑那么快？',
};

/** The one that he has trodden on last. */
export class StoneComplains extends Aside {
  override atWin({ nodeTip, nodeRestart, nodeStop }: map023) {
    return [nodeTip!, nodeRestart!, nodeStop!]
      .filter((button) => button.y < IN_THE_WATER)
      .sort((one, other) => other.x - one.x)
      .slice(0, 1)
      .map((last) => lastWord(last, COMPLAINTS[last.name], { toThe: 'left' }));
  }
}
