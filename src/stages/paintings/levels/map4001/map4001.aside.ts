import { call, meanwhile, moveBy, moveTo, on, sineInOut } from '@/engine';
import { Aside, appear, lastWord, say, vanish } from '@/level/kit';
import type { PaintingLevel } from '@/stages/paintings/kit/PaintingLevel';
import { comeNear } from '@/stages/paintings/kit/panning';
import { swap } from '@/stages/paintings/kit/propSteps';

/** From a sheep to the kite, whose string it has in its mouth. */
const KITE = { x: -20, y: 62 };
/** Where words hang: they leave the kites in sight. */
const BEHIND_EAR = { at: { x: 32, y: 26 }, toThe: 'right', onCard: true } as const;

/** The stray sheep comes home by kite. Now they all want to. */
export class StrayComesHome extends Aside {
  override atWin({ nodePicture: picture }: PaintingLevel) {
    const [kite, sheep, next, shepherd, glad] = ['kite', 'stray', 'next', 'shepherd', 'glad'].map(
      (name) => picture.find(name)!,
    );
    const { x, y } = shepherd;
    return [
      appear(glad),
      swap(kite),
      call(() => kite.moveInto(sheep)),
      call(() => kite.setPosition(KITE.x, KITE.y)),
      call(() => sheep.setPosition(x + 60, y + 130)),
      comeNear(picture, shepherd, 50),
      meanwhile(on(sheep, moveTo(0.7, x - 185, y + 25).ease(sineInOut))),
      say(sheep, '好玩！下一位！', { hold: 0.5, ...BEHIND_EAR }),
      call(() => next.moveInto(picture)),
      call(() => kite.moveInto(next)),
      on(kite, moveTo(0.2, KITE.x, KITE.y)),
      meanwhile(on(next, moveBy(3, 0, 420).ease(sineInOut))),
      vanish(glad),
      lastWord(shepherd, '又被风筝\n拐走一只！', BEHIND_EAR),
    ];
  }
}
