import { call, delay, jumpTo, meanwhile, on, until } from '@/engine';
import { Aside, lastWord, remark, whenever } from '@/level/kit';
import type { map3033 } from './map3033';

/** Of his leap onto the lift: seconds and pixels. */
const LEAP = { seconds: 0.7, height: 190 };
const AT_THE_BATH = { at: { x: 20, y: 80 }, toThe: 'right' } as const;
const ON_THE_LIFT = { at: { x: 0, y: 84 } };

/** A monkey bathes at the left spring, and notices where the water goes. In the end he moves upstairs, too. */
export class Bather extends Aside {
  override during({ nodeBather, nodeFountain1, nodeFountain2 }: map3033) {
    const [his, heros] = [nodeFountain1.column, nodeFountain2.column];
    const chat = (line: string) => call(() => remark(nodeBather, line, 1.6, AT_THE_BATH));
    return [
      until(() => his.active),
      chat('热乎乎，真舒服~'),
      meanwhile(whenever(() => heros.active && !his.active, delay(0.4), chat('咦？我的热水呢？'))),
      whenever(() => his.active && !heros.active, delay(0.4), chat('哇，水好大！谢啦~')),
    ];
  }

  override atWin({ nodeBather, nodeFountain2, nodeMovePlatform2 }: map3033) {
    return [
      until(() => nodeMovePlatform2.y <= nodeFountain2.rest),
      call(() => nodeBather.moveInto(nodeMovePlatform2)),
      on(nodeBather, jumpTo(LEAP.seconds, 0, 0, LEAP.height)),
      nodeFountain2.rise('high'),
      lastWord(nodeBather, '热水搬楼上啦？', ON_THE_LIFT),
    ];
  }
}
