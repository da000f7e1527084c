import { call, meanwhile, moveTo, on, sineInOut, tweenTo } from '@/engine';
import { Aside, lastWord, say } from '@/level/kit';
import type { PaintingLevel } from '@/stages/paintings/kit/PaintingLevel';
import { comeNear } from '@/stages/paintings/kit/panning';

/** From the painting's middle. */
const GATE = { x: 0, y: -95 };

/** Whoever wants to come into the town has to pass the clerk, even if he comes from very far away. */
export class SaucerPassesClerk extends Aside {
  override atWin({ nodePicture: picture }: PaintingLevel) {
    const [saucer, clerk] = [picture.find('saucer')!, picture.find('clerk')!];
    const { x, y } = clerk;
    return [
      call(() => saucer.setPosition(x - 230, y + 150)),
      comeNear(picture, clerk),
      on(saucer, moveTo(0.4, x - 110, y + 26).ease(sineInOut)),
      say(saucer, '我是亭子，借过！', { hold: 0.5, onCard: true }),
      meanwhile(on(saucer, tweenTo(1.6, { ...GATE, scale: 0.45 }).ease(sineInOut))),
      lastWord(clerk, '等等……\n亭子会飞？', { toThe: 'left' }),
    ];
  }
}
