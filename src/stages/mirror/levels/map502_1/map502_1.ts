import { FragileLevel } from '@/stages/mirror/kit/fragile';

/** 易碎物品的作用 A variant of `map502`: nobody jumps off the crate, but its heap makes a step. */
export class map502_1 extends FragileLevel {
  override breakUnderHero(): void {
    super.breakUnderHero();
    this._role.spendJump();
  }
}
