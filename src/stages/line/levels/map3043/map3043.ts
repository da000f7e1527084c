import { type Action, seq, until } from '@/engine';
import { bind } from '@/framework';
import { appear, cutScene, sound, vanish } from '@/level/kit';
import { Fountain } from '@/sets/geyser';
import { LineLevel, strokeCrosses } from '@/stages/line/kit';

const CLICK = 135;
const NOBODY_PRESSED = '没人按按钮，重来吧';
const WALLED_IN = '墙是给我画的？重来吧';
/** Left of this x he has not come to the lift. */
const LIFT = 130;

const LAZY_LIFT = '一笔也能叫来，信不信？';

/** The button sends the lift up for good. Pressed at once, it sends it up without the hero. */
export class map3043 extends LineLevel {
  nodeFountain1 = bind(Fountain);
  nodeSwitchUp = bind();
  nodeSwitchDown = bind();
  nodeSwitchCheckPos1 = bind();
  nodeSwitchCheckPos2 = bind();

  override complaint = '电梯没等我！重来吧';
  override advice = '别急着按，等我站上去！';
  override taunt = ['shark', '坐什么电梯，坐我！'] as const;
  override cheer = '这电梯，真准时！';

  override onFirstStroke(): void {
    this.setOff();
    cutScene(
      this,
      until(() => this.checkSwitch()),
      this.playFountainAction(),
    );
  }

  override tellMiss(words = this._reason): void {
    super.tellMiss(words);
  }

  private get _reason(): string {
    if (this.nodeRole.x < LIFT) return WALLED_IN;
    return this.nodeSwitchDown.active ? this.complaint : NOBODY_PRESSED;
  }

  /** Who has pressed it with a stroke of its own hears that one would have done. */
  override applaud(): void {
    if (this.drawedCount > 1) this.cheer = LAZY_LIFT;
    super.applaud();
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
