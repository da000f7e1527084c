import { UfoLevel } from '@/stages/line/kit';

/** The pipes run deeper than anybody may fall elsewhere. */
const DEEPEST = -240;

/** The pipe beside the door is orange, and so is the one below the egg: but sharks have painted it, and bitten the signs. */
export class map3042 extends UfoLevel {
  override taunt = ['shark', '下一份外卖呢？'] as const;
  override cheer = ['shark', '我那桶漆，白刷了！', { toThe: 'right' }] as const;

  override init(): void {
    this._role.bottomLimit = DEEPEST;
  }
}
