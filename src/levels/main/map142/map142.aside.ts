import { call, delay, until } from '@/engine';
import { Aside, lastWord, say } from '@/level/kit';
import type { map142 } from './map142';
import { DESCENT } from './Sun';

/** The sun laughs at the parasol. In the fridge it does so no longer. */
export class CatchesCold extends Aside {
  override during({ nodeSun: sun, nodeSanRoot: parasol }: map142) {
    const isOpen = () => parasol.find('open')!.active;
    return [
      until(() => sun.node.active),
      delay(DESCENT),
      until(() => !sun.isStored && isOpen()),
      say(sun.node, '这点布，挡不住我！', { at: { x: 40, y: -30 }, toThe: 'right', below: true }),
    ];
  }

  override atWin({ nodeSun: sun, nodeBingXiang: fridge }: map142) {
    const how = { at: { x: 56, y: -20 }, toThe: 'right' } as const;
    return [call(() => fridge.setOpen(true)), lastWord(sun.node, '顾客没中暑，\n我感冒了！', how)];
  }
}
