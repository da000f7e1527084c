import { call, fadeOut } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import { Aside, lastWord } from '@/level/kit';

/** Lower than usual, clear of the ribbon. */
const BESIDE_IT = { at: { x: -50, y: 50 }, toThe: 'left' } as const;

/** Nobody stands in the doorway with water running down his face. The door would. */
export class BathTime extends Aside {
  override atWin(level: mapBase) {
    const turnOff = () => {
      level.getComponentInChildren(GameWaterMaker)!.bOpend = false;
      level.find('stream')?.runAction(fadeOut(0.3));
    };
    return [call(turnOff), lastWord(level.find('CC_nodeDoorEnd')!, '喂，还没搓背呢！', BESIDE_IT)];
  }
}
