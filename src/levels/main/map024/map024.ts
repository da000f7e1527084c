import { mapBase } from '@/level/bases/mapBase';
import { remark } from '@/level/kit';

/** Its left side, and its height above the floor. */
export const BOOKCASE = { x: 170, height: 240 };
/** Pixels from that side within which a jump is meant for its top, and pixels above his first place from which he stands on something. */
const NEAR = 150;
const RAISED = 40;
const SHORT = ['就差一点点！', '再垫高一本书\n那么多就够了……'];

/** 该怎么上去呢？ The stool falls a little short. The motto on the wall has it right: books are the ladder. */
export class map024 extends mapBase {
  private _floor = 0;
  private _tries = 0;
  /** He has jumped off something at the bookcase. */
  private _bTries = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._floor = this.nodeRole.y;
  }

  override jump(): void {
    const { x, y } = this.nodeRole;
    if (this._role.jumpCount === 0) {
      this._bTries = y > this._floor + RAISED && Math.abs(x - BOOKCASE.x) < NEAR;
    }
    super.jump();
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._bTries || this._role.jumpCount > 0) return;
    this._bTries = false;
    const isUp = this.nodeRole.y > this._floor + BOOKCASE.height - RAISED;
    if (!isUp) remark(this.nodeRole, SHORT[Math.min(this._tries++, SHORT.length - 1)]);
  }
}
