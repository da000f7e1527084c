import { DOWN, tune, UfoLevel } from '@/stages/line/kit';

/** Nothing catches on the bridge's tip, however steep it stands. */
const POLISHED = 0.05;

/** The drawbridge is up, and bows only to what is weighty: a thick line weighs it down, and becomes a slope by that. */
export class map3045 extends UfoLevel {
  override taunt = ['shark', '护城河，归我管！'] as const;
  override cheer = '我可是“重”要来宾！';
  override drop = { velocity: DOWN, leavesTo: -500, slipsAway: true };

  override init(): void {
    tune(this.find('drawbridge')!, { friction: POLISHED });
  }
}
