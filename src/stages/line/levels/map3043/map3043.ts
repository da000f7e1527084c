import { type Action, seq, until } from '@/engine';
import { bind } from '@/framework';
import { appear, cutScene, sound, vanish } from '@/level/kit';
import { Fountain } from '@/sets/geyser';
import { LineLevel, strokeCrosses } from '@/stages/line/kit';

const CLICK = 135;

/** The button sends the lift up for good. Pressed at once, it sends it up without the hero. */
export class map3043 extends LineLevel {
  nodeFountain1 = bind(Fountain);
  nodeSwitchUp = bind();
  nodeSwitchDown = bind();
  nodeSwitchCheckPos1 = bind();
  nodeSwitchCheckPos2 = bind();

  override complaint = '上不去呀！';
  override taunt = ['shark', '坐什么电梯，坐我！'] as const;
  override cheer = '谁把门修这么高？';

  override onFirstStroke(): void {
    this.setOff();
    cutScene(
      this,
      until(() => this.checkSwitch()),
      this.playFountainAction(),
    );
  }

  playFountainAction(): Action {
    return seq(
      vanish(this.nodeSwitchUp),
      appear(this.nodeSwitchDown),
      sound(CLICK),
      this.nodeFountain1.rise('high'),
    );
  }

  checkSwitch(): boolean {
    return strokeCrosses(this.nodeSwitchCheckPos1, this.nodeSwitchCheckPos2);
  }
}
