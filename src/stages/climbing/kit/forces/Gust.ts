import { mgrSound } from '@/shell/sound/mgrSound';
import { Beat } from '../rhythm/Beat';
import { heroIn } from './Zone';

/** Pixels after which the picture of the wind repeats. */
export const STREAKS = 256;
/** Seconds in which the streaks announce a gust, and in which they die down. */
const RISE = 0.7;
const FALL = 0.25;
/** The air is so many times faster than whom it carries. */
const RUSH = 3;
const SOUND = 193;

/** The life of a `Wind`. */
export class Gust extends Beat {
  /** px/s to the right. */
  speed = 0;

  /** How it looks, from 0 to 1: it stirs before it blows. */
  get strength(): number {
    const { isOn, timeLeft } = this;
    return isOn ? Math.min(1, timeLeft / FALL) : Math.max(0, 1 - timeLeft / RISE) / 2;
  }

  override update(dt: number): void {
    const bWasOn = this.isOn;
    super.update(dt);
    this._showStreaks(dt);
    const hero = this.isOn && heroIn(this.node);
    if (!hero) return;
    if (!bWasOn) mgrSound.play(SOUND);
    if (hero.jumpCount > 0 || hero.bFalling) hero.node.x += this.speed * dt;
  }

  private _showStreaks(dt: number): void {
    const streaks = this.node.getChildByName('streaks')!;
    streaks.opacity = 255 * this.strength;
    streaks.x = (streaks.x + this.speed * RUSH * dt) % STREAKS;
  }
}
