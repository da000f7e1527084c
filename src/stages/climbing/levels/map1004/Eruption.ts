/*
 * Throws the hero upwards once in each burst of a vent and shapes its steam to match. The test
 * runs on every frame of the burst, so he may also step in late; the flag is cleared between
 * bursts.
 */
import { mgrSound } from '@/shell/sound/mgrSound';
import { Beat, heroIn, toss } from '@/stages/climbing/kit';

/** px/s */
const SPEED = 900;
/** Seconds for which it hisses before it blows. */
const WARNING = 0.8;
const SOUND = 229;

/** The life of a vent. */
export class Eruption extends Beat {
  private _bThrown = false;

  override update(dt: number): void {
    super.update(dt);
    this._showSteam();
    if (!this.isOn) this._bThrown = false;
    const hero = this.isOn && !this._bThrown && heroIn(this.node);
    if (!hero) return;
    this._bThrown = true;
    toss(hero, SPEED);
    mgrSound.play(SOUND);
  }

  private _showSteam(): void {
    const { isOn, sinceOn, timeLeft } = this;
    const steam = this.node.getChildByName('steam')!;
    // The steam is full size 0.2 s into the burst and fades over its last 0.2 s.
    const wisp = timeLeft < WARNING ? 0.2 + 0.04 * Math.sin(timeLeft * 40) : 0.1;
    steam.scale = isOn ? Math.min(1, 0.2 + sinceOn * 4) : wisp;
    steam.opacity = isOn ? 255 * Math.min(1, timeLeft * 5) : 200;
  }
}
