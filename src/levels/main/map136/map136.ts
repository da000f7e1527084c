import { all, call, delay, jumpTo, meanwhile, moveBy, on, rotateBy, tweenTo } from '@/engine';
import {
  bind,
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  ActionPad,
  appear,
  type CutScene,
  carriedBy,
  carry,
  clearRolePhysic,
  cutScene,
  fight,
  fling,
  freeHero,
  GROUND_Y,
  hit,
  knockDown,
  type Line,
  lockHero,
  lose,
  overlaps,
  play,
  putDown,
  remark,
  say,
  sound,
  standsAt,
  startOver,
  vanish,
  walkTo,
  win,
  wobble,
} from '@/level/kit';
import { openClamp } from '@/level/kit/rooms';
import { Fishes } from './Tank';

/** Degrees that the shelf tilts, and pixels around its nail where a finger has no leverage. */
const TILT = { most: 10, deadZone: 15 };
/** Pixels within which he can use the desk, and within which she steps on the ball. */
const REACH = { desk: 60, ball: 25 };
const WORDS = { hold: 0.6, close: 0.2 };
const ABOVE_THE_SCREEN = { x: -60, y: 140 };
const SOUND = { game: 281, trip: 107, bounce: 121, plop: 127 };

/** 安心玩游戏 His game wakes her up, every time. It is only a question of how far she gets. */
export class map136 extends mapBase {
  nodeBangQiu = bind();
  nodeShu = bind();
  nodeFurniture = bind();
  nodeChair = bind();
  nodeGirlRole = bind();
  nodeQiaoMen = bind();
  nodeFishPool = bind(Fishes);
  buttonHuDong = bind(ActionPad, this.onTouchButtonHuDong);
  buttonPut = bind(ActionPad, this.onTouchButtonPut);

  /** The ball is on the stretch where he can catch it. */
  _bEnableCoillder = false;
  _bPlayCompu = false;
  _bGirlWalk = false;
  private _bBallOnFloor = false;
  private _roll: CutScene | null = null;
  private _anger: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const hero = this.nodeRole;
    registerTouchHandler(this.nodeShu, this.onTouchShu, this);
    this.buttonPut.showWhile(() => carriedBy(hero) && !this.controls.isLocked('left'));
    this.buttonHuDong.showWhile(
      () => !this._bPlayCompu && !carriedBy(hero) && standsAt(hero, this.nodeFurniture, REACH.desk),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    const { nodeBangQiu: ball, nodeGirlRole: girl } = this;
    if (this._bEnableCoillder && overlaps(this.nodeRole, ball)) this._catch();
    if (this._bGirlWalk && this._bBallOnFloor && standsAt(girl, ball, REACH.ball)) this._trip();
  }

  // --- the ball

  onTouchShu(event: EventTouchEx): void {
    const { nodeShu: shelf } = this;
    const lever = event.getStartLocation().x - shelf.worldPosition.x;
    const isStuck = Math.abs(lever) <= TILT.deadZone;
    if (event.isClick()) this._release();
    else if (event.isPull() && isStuck) {
      wobble(shelf);
      remark(this.nodeRole, '球被夹子夹住了！');
    }
    if (event.name !== 'moved' || isStuck) return;
    const angle = shelf.angle + Math.sign(lever) * event.getDeltaY();
    shelf.angle = Tools.clampf(angle, -TILT.most, TILT.most);
  }

  /** On a level shelf the ball stays where it is. */
  private _release(): void {
    const { nodeShu: shelf } = this;
    unregisterTouchHandler(shelf);
    openClamp(shelf);
    if (shelf.angle < 0) this._rollIntoRoom();
    else if (shelf.angle > 0) this._rollIntoTank();
    else this._missBall(startOver('架子是平的，球不滚……\n重来吧'));
  }

  private _rollIntoRoom(): void {
    this._roll = cutScene(
      this,
      on(this.nodeBangQiu, tweenTo(0.5, { x: -125, y: 135, angle: -360 })),
      call(() => (this._bEnableCoillder = true)),
      on(this.nodeBangQiu, tweenTo(0.4, { x: -90, y: -95, angle: -720 })),
      call(() => (this._bEnableCoillder = false)),
      sound(SOUND.bounce),
      on(this.nodeBangQiu, jumpTo(0.8, 600, 500, 100)),
      vanish(this.nodeBangQiu),
      call(() => this._missBall(startOver('球飞了……重来吧'))),
    );
  }

  private _rollIntoTank(): void {
    cutScene(
      this,
      on(this.nodeBangQiu, tweenTo(0.5, { x: -275, y: 135, angle: 360 })),
      on(this.nodeBangQiu, tweenTo(0.4, { x: -300, y: 50, angle: 180 })),
      sound(SOUND.plop),
      call(() => this.nodeFishPool.swallow(this.nodeBangQiu)),
      delay(1.2),
      call(() => this._missBall(startOver('球被鱼吞了……重来吧'))),
    );
  }

  private _missBall(words: Line): void {
    if (!this._bPlayCompu) remark(this.nodeRole, words, 2.5);
  }

  private _catch(): void {
    this._bEnableCoillder = false;
    this._roll!.stop();
    cutScene(
      this,
      lockHero(),
      carry(this.nodeRole, this.nodeBangQiu, { bMayJump: true }),
      freeHero(),
    );
  }

  onTouchButtonPut(): void {
    cutScene(
      this,
      putDown(this.nodeBangQiu, this, { x: this.nodeRole.x, y: -100 }),
      call(() => (this._bBallOnFloor = true)),
    );
  }

  // --- he plays, and she comes

  onTouchButtonHuDong(): void {
    const { nodeRole: hero, nodeGirlRole: girl, nodeQiaoMen: noise } = this;
    const darkScreen = this.nodeFurniture.find('on')!;
    this._bPlayCompu = true;
    this.disableRoleMove();
    clearRolePhysic(hero);
    this._role.holdPose('zhuanshen01', false);
    this._anger = cutScene(
      this,
      delay(0.7),
      on(hero, jumpTo(0.3, this.nodeChair.x, GROUND_Y + 30, 50)),
      sound(SOUND.game),
      vanish(darkScreen),
      delay(0.3),
      meanwhile(say(hero, '真好玩啊！', { ...WORDS, at: ABOVE_THE_SCREEN })),
      appear(noise),
      delay(1.6),
      play(girl, 'jingxia'),
      on(girl, moveBy(0.3, 0, 100)),
      call(() => girl.moveInto(this)),
      on(girl, tweenTo(0.3, { y: GROUND_Y })),
      delay(0.5),
      play(girl, 'shengqi_idle'),
      delay(0.5),
      call(() => (this._bGirlWalk = true)),
      walkTo(girl, this.nodeChair.x + 55, { seconds: 1, gait: 'shengqi_walk' }),
      play(girl, 'shengqi_idle'),
      appear(darkScreen),
      vanish(noise),
      fight([girl, hero], { seconds: 1.5 }),
      fling(hero, { to: { x: -600, y: 300 }, spin: -720 }),
      lose(1),
    );
  }

  private _trip(): void {
    const { nodeBangQiu: ball } = this;
    this._bGirlWalk = false;
    this._anger!.stop();
    cutScene(
      this,
      hit(ball, { x: 20, sound: SOUND.trip }),
      knockDown(this.nodeGirlRole, { falls: 'forward', pop: false }),
      meanwhile(on(ball, all(jumpTo(0.4, ball.x + 80, ball.y, 40), rotateBy(0.4, -360)))),
      meanwhile(say(this.nodeRole, '可以愉快的玩耍了！', WORDS)),
      win(3),
    );
  }
}
