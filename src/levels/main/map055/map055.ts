import { delay, Node } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { animate, boxOf, cutScene, fling, hit, hush, play, remark, say, vanish } from '@/level/kit';
import { dragRestartButton } from '@/level/kit/hud';
import { FireworkGun } from './FireworkGun';

const FLIGHT = { to: { x: -750, y: 300 }, seconds: 0.8, height: 150 };

/** 烟花的妙用. The gun lacks its crank, and the restart button has just the sign for turning things round. */
export class map055 extends mapBase {
  nodeGun = bind(FireworkGun);
  nodeGunTouch = bind(Node, this.onTouchGun);
  nodeMonster = bind();
  nodeTag = bind();

  private _bMonsterFear = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const gun = this.nodeGun;
    gun.onShot = (bAimed) => (bAimed ? this.doFear() : this._mock());
    dragRestartButton(this.nodeTag, (button) => {
      if (button.intersects(boxOf(gun.node))) gun.aim();
    });
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.dead]]: () => animate(this.nodeMonster, 'timen', 'idle2'),
    });
  }

  onTouchGun(): void {
    this.nodeGun.fire();
  }

  /** A shot at the sky gives him no more than a start. */
  private _mock(): void {
    const monster = this.nodeMonster;
    cutScene(this, play(monster, 'jingxia'), delay(0.4), play(monster, 'idle'));
    remark(monster, '嘿嘿，打不着！');
    remark(this.nodeRole, '炮筒转不动……\n少个旋钮', 2);
  }

  doFear(): void {
    if (this._bMonsterFear) return;
    this._bMonsterFear = true;
    const monster = this.nodeMonster;
    cutScene(
      this,
      hush(monster),
      hit(monster),
      fling(monster, FLIGHT),
      delay(1),
      vanish(monster),
      say(this.nodeRole, '过年好！'),
    );
  }
}
