import { backIn, delay, scaleTo } from '@/engine';
import { bind, bindSeries } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, fling, lose, remark, say, warn } from '@/level/kit';
import { LineLevel, type Word } from '@/stages/line/kit';
import { Trample } from './Trample';

/** They set out when the hero has come so far, at so many times his pace. */
const STAMPEDE = { at: -210, pace: 2 };

/** Pixels from the middle. */
const IN_VIEW = 480;

/** Nothing lies between the hero and the door. The danger comes from behind, and only something heavy holds it up. */
export class map3031 extends LineLevel {
  nodeMonster = bindSeries();
  nodeWarning = bind();

  override advice = '要又大又稳的，小墙他们一蹦就飞！';
  override taunt = '谁踩了我一脚？';
  override cheer: Word = ['CC_nodeMonster1', '哎哟，谁砌的墙？'];

  private _bMonsterMove = false;

  override init(): void {
    for (const monster of this.nodeMonster) monster.addComponent(Trample);
    cutScene(this, delay(1.2), say(this.nodeRole, '地怎么在抖？', { hold: 1.8, toThe: 'left' }));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.end]]: () => (this._bEnd = true),
    });
  }

  override onFirstStroke(): void {
    this.setOff();
  }

  /** Some may have got over the wall: the last one in the picture speaks of it. */
  override applaud(): void {
    const inView = this.nodeMonster.filter(({ x }) => Math.abs(x) < IN_VIEW);
    const last = inView.sort((one, other) => one.x - other.x)[0] ?? this.nodeMonster[0];
    this.cheer = [last.name, '哎哟，谁砌的墙？'];
    super.applaud();
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bGameStart) this.refreshMonster(dt);
  }

  refreshMonster(dt: number): void {
    if (!this._bMonsterMove) {
      if (this.nodeRole.x < STAMPEDE.at) return;
      this._bMonsterMove = true;
      remark(this.nodeMonster[0], '让一让！刹不住啦！');
      cutScene(this, warn(this.nodeWarning, { shrink: scaleTo(0.3, 0).ease(backIn) }));
    }
    for (const monster of this.nodeMonster) monster.x += dt * this._role.moveSpeed1 * STAMPEDE.pace;
  }

  onMsgGameMap1(): void {
    this.loseBy(fling(this.nodeRole, { to: 'right' }), lose(0.8));
  }
}
