import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { Fans } from '@/sets/encore';
import { Mason } from './Mason';

/** The mason at each block, and when he has none left. */
const CALLS = ['拆西墙，\n补东墙！', '再来一块！', '再来一块！！', '没、没砖了……'];
const BEATEN = '咦？\n我西墙呢？';
/** Pixels that he has to be past a wall's middle. */
const PAST = { west: -15, east: 60 };

/**
 * 一次不够，再来一次！ The walls are higher than a jump, so he jumps again in the air: the fans want an encore. So does the
 * one who built them, and he adds to the second wall what he takes from the first.
 */
export class map019 extends mapBase {
  nodeFans = bind(Fans);

  private _mason: Mason | null = null;
  private _calls = 0;
  private _bBeaten = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._mason = new Mason(this.find('groudTop')!, this.find('groudTop2')!);
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._mason) return;
    if (this._calls === 0 && this._isPast('west')) this._build();
    if (this._bBeaten || !this._isPast('east')) return;
    this._bBeaten = true;
    this.nodeFans.cheer(BEATEN, { hold: 2 });
  }

  override jump(): void {
    super.jump();
    if (this._isPast('east')) return;
    if (this._isPast('west')) this._build();
    else this.nodeFans.onJump(this._role.jumpCount);
  }

  private _isPast(side: 'west' | 'east'): boolean {
    return this.nodeRole.x > this._mason![side].x + PAST[side];
  }

  private _build(): void {
    const call = CALLS[this._calls++];
    if (call) this.nodeFans.cheer(call);
    this._mason!.moveBlock();
  }
}
