import { call, delay } from '@/engine';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene } from '@/level/kit';
import { DifferencesLevel } from '@/stages/differences/kit';
import { Crates } from './Crates';
import { giveGift, giveKey } from './prizes';
import { TriggerBoxes } from './TriggerBoxes';
import { Wheels } from './Wheels';

/** 幸运转盘. Honest spins only give keys. Who turns the hand gets the gift, and its question mark fits the box. */
export class map2006 extends DifferencesLevel {
  /** The left picture's keeper, and who has outwitted him. */
  override get winView(): WinView {
    return { at: this.pair('nodeWheel#').left, above: -33, width: 500 };
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const wheels = new Wheels(this);
    const boxes = new TriggerBoxes(this, wheels);
    const crates = new Crates(this, () => {
      wheels.bJammed = true;
      if (!wheels._bWanCheng || !boxes.bEmptied)
        cutScene(
          this,
          delay(1.2),
          call(() => this.regret('好疼！')),
        );
    });
    wheels.onKey = () => giveKey(this, (keys) => crates.admit(keys));
    wheels.onGift = (done) => giveGift(this, done);
    wheels.begin();
    boxes.begin();
    this.awaitTap(this.pair('nodeProp#'));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: () => wheels.onMsgGameMap2() });
  }
}
