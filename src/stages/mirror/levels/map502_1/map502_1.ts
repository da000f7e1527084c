import { remark, startOver } from '@/level/kit';
import { FragileLevel } from '@/stages/mirror/kit/fragile';

/** Left of it, the ledge is out of reach from the heap. */
const FARTHEST = -50;

/** 易碎物品的作用 A variant of `map502`: nobody jumps off the crate, but its heap makes a step. */
export class map502_1 extends FragileLevel {
  override breakUnderHero(): void {
    super.breakUnderHero();
    this._role.spendJump();
  }

  override onMsgGameBoxFall(): void {
    super.onMsgGameBoxFall();
    if (this.nodeBoxBad.x < FARTHEST)
      remark(this.nodeRole, startOver('碎早了，离门太远\n……重来吧'));
  }
}
