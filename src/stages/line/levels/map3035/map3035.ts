import { call, type Node } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, lose, pose, puff } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { bodyOf, holdStill, LineLevel, letGo, showShadow, tune } from '@/stages/line/kit';

/** px/s and degrees/s */
const LEAP = { linearVelocity: { x: 1000, y: -350 }, angularVelocity: 150 };
const LEAP_SOUND = 132;

/**
 * A swordsman comes flying, and whatever stands near the hero is driven into him: the first stroke is as sharp as the
 * blade. It is the sabre that has to be stopped, where it still hangs: it lacks a sheath.
 */
export class map3035 extends LineLevel {
  nodeMonster = bind();

  override taunt = ['CC_nodeMonster', '好刀！就是没有鞘~'] as const;
  override cheer = '说好的四十米呢？';
  override bHoldsOut = true;

  override init(): void {
    holdStill(this.nodeMonster);
    cutScene(this, pose(this.nodeRole, 'wuerduo'));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onFirstStroke(stroke: Node): void {
    tune(stroke, { density: 10 });
    this.reportTouch(stroke, GameMsgIds.map1);
    letGo(this.nodeMonster);
    showShadow(this.nodeMonster, false);
    Object.assign(bodyOf(this.nodeMonster), LEAP);
    mgrSound.play(LEAP_SOUND);
  }

  onMsgGameMap1(): void {
    const { x, y } = this.nodeRole.worldPosition;
    this.loseBy(
      call(() => puff(this.nodeRole, { x, y: y + 70 }, null)),
      lose(0.5),
    );
  }

  override onTimeOverCallback(): void {
    if (!this._bDead) this._role.dropPose();
    super.onTimeOverCallback();
  }
}
