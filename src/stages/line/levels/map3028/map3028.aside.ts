import { call, fadeOut } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import { Aside } from '@/level/kit';

/** Nobody stands in the doorway with water running down his face. */
export class TurnedOff extends Aside {
  override atWin(level: mapBase) {
    const turnOff = () => {
      level.getComponentInChildren(GameWaterMaker)!.bOpend = false;
      level.find('stream')?.runAction(fadeOut(0.3));
    };
    return [call(turnOff)];
  }
}
