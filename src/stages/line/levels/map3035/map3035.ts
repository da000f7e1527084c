import { call, delay, type Node, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, lose, pose, puff } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { bodyOf, holdStill, LineLevel, letGo, showShadow, tune } from '@/stages/line/kit';

/** px/s and degrees/s */
const LEAP = { linearVelocity: { x: 1000, y: -350 }, angularVelocity: 150 };
const LEAP_SOUND = 132;
/** Seconds after which his leap may be over, and px/s and degrees/s below which it is. */
const LANDED = { after: 2.5, speed: 15, spin: 8 };
/** The seconds are counted above him. */
const UNDER_THE_COUNT = { at: { x: 0, y: 56 }, toThe: 'left' } as const;

/** A swordsman comes flying. The first stroke is as sharp as his blade: it must stop him without falling over. */
export class map3035 extends LineLevel {
  nodeMonster = bind();

  override advice = '这线也割手！可别倒在我身上';
  override taunt = ['CC_nodeMonster', '让你先跑三十九米！'] as const;
  override cheer = ['CC_nodeMonster', '刀太长，举不动了……'] as const;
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
    this._bargain();
  }

  /** Where his leap has ended, he needs a rest: that is what the countdown is for. */
  private _bargain(): void {
    cutScene(
      this,
      delay(LANDED.after),
      until(() => this._hasLanded),
      this.utter(['CC_nodeMonster', '等我歇口气再砍！', UNDER_THE_COUNT]),
      this.utter('行，我给你数着！', { hold: 1.5 }),
    );
  }

  private get _hasLanded(): boolean {
    const { linearVelocity, angularVelocity } = bodyOf(this.nodeMonster);
    const speed = Math.hypot(linearVelocity.x, linearVelocity.y);
    return (
      !this._bDead && !this._bEnd && speed < LANDED.speed && Math.abs(angularVelocity) < LANDED.spin
    );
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
