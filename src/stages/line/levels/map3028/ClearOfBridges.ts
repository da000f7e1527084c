import { WithinReach } from '@/level/kit';

/** Its node can lie on the bank, but over the pool only where no bridge runs into it. */
export class ClearOfBridges extends WithinReach {
  /** Heights of the lowest place on the bank and over the pool, which begins at `pool`. */
  bank = 0;
  over = 0;
  pool = 0;

  override lateUpdate(): void {
    this.floor = this.node.x > this.pool ? this.over : this.bank;
    super.lateUpdate();
  }
}
