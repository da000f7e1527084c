import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { ANI } from '@/level/hero/GameHero';
import { onTap, remark, wobble } from '@/level/kit';
import { Parachute } from '@/sets/parachute';

/** 精准着陆. The island is too far for a leap. A tap on the falling hero opens what he has on his back. */
export class map064 extends mapBase {
  nodeShanParent = bind(Parachute);
  nodePack = bind();

  _bRoleFall = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const hero = this.nodeRole;
    this.nodeShanParent.strapOn(hero);
    // The pack sticks out of him, and is what a player aims at.
    for (const target of [hero, this.nodePack]) onTap(target, () => this.touchRole());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  /** He has left the ledge: no late jump. */
  onMsgGameMap1(): void {
    this._role.spendJump();
    this._role.playAni(ANI.jump02);
    this._bRoleFall = true;
  }

  touchRole(): void {
    const parachute = this.nodeShanParent;
    if (parachute.isOpen || this._role.bHelpless) return;
    if (this._bRoleFall) {
      parachute.open();
      return;
    }
    wobble(this.nodePack);
    remark(this.nodeRole, '别急，还没往下掉呢');
  }
}
