import { call, delay, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, remark, type Saying, say } from '@/level/kit';
import { bodyOf, LineLevel, letGo } from '@/stages/line/kit';

/** px/s */
const PACE = 180;
/** x at which the load can't hit him any more. */
const SAFE = 300;
/** px/s at which a box is seen to roll. */
const ROLLS = 70;
/** Under the cab, clear of the load. */
const OUT_OF_THE_CAB: Saying = { at: { x: 0, y: 0 }, below: true, toThe: 'left' };

/** A crane drops its load on the way to the door. Down a plain roof it rolls, to fall on the hero where he comes out. */
export class map3006 extends LineLevel {
  nodeBoxs = bind();
  nodeDriver = bind();

  override complaint = '你没事吧？重来吧';
  override advice = '那箱子怎么还带轮子？';
  override taunt = '楼上的，看着点！';
  override cheer = '走路也要抬头哦';

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    if (this.tries > 0) return;
    const promise = say(this.nodeDriver, '放心，抓牢了！', { ...OUT_OF_THE_CAB, hold: 1.6 });
    cutScene(this, delay(1.2), promise);
  }

  override onFirstStroke(): void {
    letGo(...this.nodeBoxs.children);
    this._role.moveSpeed1 = PACE;
    this.setOff(0.5);
    const { nodeDriver: driver, nodeRole: hero } = this;
    cutScene(
      this,
      say(driver, '哎呀，手滑了！', { ...OUT_OF_THE_CAB, hold: 1 }),
      until(() => this._bDead || hero.x > SAFE || this._isLoadRolling()),
      call(() => {
        if (!this._bDead && hero.x <= SAFE) remark(driver, '哟，还会滑滑梯！', 1, OUT_OF_THE_CAB);
      }),
      until(() => this._bDead || hero.x > SAFE),
      call(() => {
        if (this._bDead) this.tellMiss(this.complaint, driver, OUT_OF_THE_CAB);
        else remark(driver, '接得真稳！', 1.2, OUT_OF_THE_CAB);
      }),
    );
  }

  private _isLoadRolling(): boolean {
    return this.nodeBoxs.children.some((box) => bodyOf(box).linearVelocity.x > ROLLS);
  }

  /** He lies there until the countdown ends. */
  onMsgGameMap1(): void {
    const hero = this.nodeRole;
    this.loseBy(
      call(() => (bodyOf(hero).enabledContactListener = false)),
      this.strikeDown(hero),
    );
  }
}
