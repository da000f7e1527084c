import { delay, meanwhile, moveBy, type Node, on } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  cutScene,
  figureOf,
  fling,
  knockDown,
  lockHero,
  lose,
  onTap,
  play,
  say,
  wear,
  wornBy,
} from '@/level/kit';

/** Where a costume hangs on its bone. */
const HANGS = { x: 0, y: -10 };
/** Pixels from the middle within which what he takes off comes to lie. */
const IN_REACH = 460;
/** Pixels before his post at which the keeper tells what he makes of the hero. */
const HAILS = 140;
const KICK_SOUND = 173;
/** What the hero's own face and feet stand in for while he wears the little monster. */
const OWN_PARTS = { yan: 'eyes', zui: 'mouth', tui1: 'leg', tui2: 'leg', shadow: 'shadow' };

/** 萌混过关. However cute the disguise, the doorkeeper has eyes only for doors. The one that the hero came from will do. */
export class map047 extends mapBase {
  nodeHang1 = bind();
  nodeHang2 = bind();
  nodeHangDoor = bind();
  nodeHangLittleMonster = bind();
  nodeHangMapRoot = bind();
  nodeMonster = bind();
  nodeMonsterSpine = bind();

  private _lastRoleX = -1000;
  private _bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const item of this.nodeHangMapRoot.children) onTap(item, () => this.touchItem(item));
    cutScene(this, delay(1), say(this.nodeMonster, '我只认门，不认人！', { stays: true }));
  }

  touchItem(item: Node): void {
    if (this._bEnd) return;
    cutScene(this, wear(this.nodeRole, item, 'hang01', HANGS));
    const little = this.nodeHangLittleMonster;
    for (const [slot, part] of Object.entries(OWN_PARTS)) {
      figureOf(little)!.setAttachment(slot, item === little ? null : part);
    }
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role || this._bEnd) return;
    for (const item of this.nodeHangMapRoot.children)
      item.x = Tools.clampf(item.x, -IN_REACH, IN_REACH);
    this.checkEnd();
  }

  checkEnd(): void {
    const { nodeRole: hero, nodeMonster: monster } = this;
    const post = monster.x - monster.width / 2;
    const [before, front] = [this._lastRoleX, hero.x + hero.width / 2];
    const passes = (x: number) => before <= x && front > x;
    const worn = wornBy(hero);
    this._lastRoleX = front;
    if (passes(post - HAILS)) cutScene(this, say(monster, this._greeting(worn), { open: 0.15 }));
    if (!passes(post) || worn === this.nodeHangDoor) return;
    this._bEnd = true;
    if (worn === this.nodeHangLittleMonster) this._throwOut();
    else cutScene(this, play(monster, 'timen'), knockDown(hero, { sound: KICK_SOUND }), lose());
  }

  private _greeting(worn: Node | null): string {
    if (worn === this.nodeHangDoor) return '是门啊，请进';
    if (worn === this.nodeHangLittleMonster) return '宝宝？你胖了？';
    if (worn === this.nodeHang1) return '拒收快递！';
    return worn ? '草还会走路？' : '站住！';
  }

  private _throwOut(): void {
    const { nodeRole: hero, nodeMonster: monster } = this;
    cutScene(
      this,
      lockHero(),
      play(monster, 'angry'),
      meanwhile(say(monster, '放下我儿子！', { open: 0.1 })),
      fling(hero),
      on(this.nodeMonsterSpine, moveBy(0.3, 0, 100), delay(0.5), moveBy(0.3, 0, -100)),
      lose(),
    );
  }
}
