import { delay } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { ANI } from '@/level/hero/GameHero';
import { cutScene, lastWord, onTap, remark, wobble } from '@/level/kit';
import { Parachute } from '@/sets/parachute';

/** 精准着陆. The island is too far for a leap. A tap on the falling hero opens what he has on his back. */
export class map064 extends mapBase {
  nodeShanParent = bind(Parachute);
  nodePack = bind();

  private _bRoleFall = false;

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

  /** The first thing that anybody tries in the air. */
  override jump(): void {
    super.jump();
    if (!this._bRoleFall || this._role.bHelpless || this.nodeShanParent.isOpen) return;
    remark(this.nodeRole, '没处蹬啊！\n背包！背包！', 1);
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

  /** The shark beside the island has taken aim as well. */
  override celebrateWin(): void {
    super.celebrateWin();
    const shark = this.find('CC_nodeSharks')!.children[2];
    cutScene(this, delay(1), lastWord(shark, '我也瞄准了……\n嘴都张酸了'));
  }
}
