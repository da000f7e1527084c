import { backIn, scaleTo } from '@/engine';
import { bind, bindSeries } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, fling, lose, warn } from '@/level/kit';
import { LineLevel } from '@/stages/line/kit';

/** They set out when the hero has come so far, at so many times his pace. */
const STAMPEDE = { at: -210, pace: 2 };

/** Nothing lies between the hero and the door. The danger comes from behind, and only something heavy holds it up. */
export class map3031 extends LineLevel {
  nodeMonster = bindSeries();
  nodeWarning = bind();
  nodeTub = bind();

  override taunt = '他们到底在躲谁？';

  private _bMonsterMove = false;

  override init(): void {
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.end]]: () => (this._bEnd = true),
    });
  }

  override onFirstStroke(): void {
    this.setOff();
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bGameStart && !this._bEnd) this.refreshMonster(dt);
  }

  refreshMonster(dt: number): void {
    if (!this._bMonsterMove) {
      if (this.nodeRole.x < STAMPEDE.at) return;
      this._bMonsterMove = true;
      cutScene(this, warn(this.nodeWarning, { shrink: scaleTo(0.3, 0).ease(backIn) }));
    }
    for (const monster of this.nodeMonster) monster.x += dt * this._role.moveSpeed1 * STAMPEDE.pace;
  }

  onMsgGameMap1(): void {
    this.loseBy(fling(this.nodeRole, { to: 'right' }), lose(0.8));
  }

  /** The furballs may be far behind him. */
  override get winView(): WinView {
    return this.wholeView;
  }
}
