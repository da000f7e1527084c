import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { Fans } from '@/sets/encore';

/** 一次不够，再来一次！ The walls are higher than a jump, so he jumps again in the air: the fans want an encore. */
export class map019 extends mapBase {
  nodeFans = bind(Fans);

  override jump(): void {
    super.jump();
    this.nodeFans.onJump(this._role.jumpCount);
  }
}
