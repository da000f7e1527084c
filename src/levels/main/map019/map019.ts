import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { Fans } from '@/sets/encore';
import { Mason } from './Mason';

/** The mason, when he moves a block. */
const CALL = '拆西墙，\n补东墙！';
const BEATEN = '东墙白补了……';
/** Pixels that he has to be past a wall's middle. */
const PAST = { west: -15, east: 60 };

/**
 * 一次不够，再来一次！ The walls are higher than a jump, so he jumps again in the air: the fans want an encore. So does the
 * one who built them, and he finishes the second wall with a block of the first.
 */
export class map019 extends mapBase {
  nodeFans = bind(Fans);

  private _mason: Mason | null = null;
  private _bFinished = false;
  private _bBeaten = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._mason = new Mason(this.find('groudTop')!, this.find('groudTop2')!);
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._mason) return;
    if (!this._bFinished && this._isPast('west')) this._build();
    if (this._bBeaten || !this._isPast('east')) return;
    this._bBeaten = true;
    this.nodeFans.cheer(BEATEN, { hold: 2 });
  }

  override jump(): void {
    super.jump();
    if (!this._isPast('east')) this.nodeFans.onJump(this._role.jumpCount);
  }

  private _isPast(side: 'west' | 'east'): boolean {
    return this.nodeRole.x > this._mason![side].x + PAST[side];
  }

  private _build(): void {
    this._bFinished = true;
    this.nodeFans.cheer(CALL);
    this._mason!.moveBlock();
  }
}
