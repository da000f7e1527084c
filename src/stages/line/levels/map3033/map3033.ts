import { call, delay, forever, seq } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { cutScene } from '@/level/kit';
import { Fountain, GEYSER_CYCLE } from '@/sets/geyser';
import { LineLevel, strokeCrosses } from '@/stages/line/kit';

/** Seconds. */
const FIRST_ERUPTION = 1;
/** px/s */
const STROLL = 100;

/** Two springs share one pipe. With the other one stopped up, the hero's lifts him high enough. */
export class map3033 extends LineLevel {
  nodeFountain1 = bind(Fountain);
  nodeFountain2 = bind(Fountain);
  nodeFountainCheckPos11 = bind();
  nodeFountainCheckPos12 = bind();
  nodeFountainCheckPos21 = bind();
  nodeFountainCheckPos22 = bind();
  nodeMovePlatform2 = bind();
  nodeBather = bind();

  override complaint = '';
  override taunt = ['shark', '来泡温泉呀~'] as const;

  override init(): void {
    const cycle = seq(
      call(() => this.playFountainAction()),
      delay(GEYSER_CYCLE),
    );
    cutScene(this, delay(FIRST_ERUPTION), forever(cycle));
  }

  override onFirstStroke(): void {
    this._role.moveSpeed1 = STROLL;
    this.setOff();
  }

  playFountainAction(): void {
    if (this.bCelebrated) return;
    const open: Fountain[] = [];
    if (!strokeCrosses(this.nodeFountainCheckPos11, this.nodeFountainCheckPos12))
      open.push(this.nodeFountain1);
    if (!strokeCrosses(this.nodeFountainCheckPos21, this.nodeFountainCheckPos22))
      open.push(this.nodeFountain2);
    for (const fountain of open) cutScene(this, fountain.erupt(open.length === 1 ? 'high' : 'low'));
  }

  /** The door, and the board below it. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 72, width: 700 };
  }
}
