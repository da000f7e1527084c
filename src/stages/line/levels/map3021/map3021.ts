import {
  app,
  call,
  delay,
  elasticOut,
  later,
  type Node,
  on,
  rotateTo,
  scaleTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import { cutScene, play, pose, relax, sound, win } from '@/level/kit';
import { screen } from '@/shell/frame/screen';
import {
  bodyOf,
  holdStill,
  LineLevel,
  letGo,
  showShadow,
  strokeCrosses,
  tune,
} from '@/stages/line/kit';
import { snapInTwo } from './snapInTwo';

/** px/s */
const THROW = { x: 600, y: 1000 };
/** Degrees by which he leans back. */
const LEAN = 20;
const SOUND = { throw: 121, basket: 120, crack: 242 };
/** x of the ring's near side. */
const NEAR = 90;
/** Seconds after which nearly every throw has hit or missed. */
const FLIGHT = 2.5;
/** And for which, after that, a ball that dances above the ring may still fall through. */
const DANCES = 4.5;
/** Seconds for which the new backboard outlasts the basket. */
const HOLDS = 0.35;
/** What the guard says of a miss: the ball has met nothing at all, a lid on the basket, a stroke on its way, or the rim. */
const MISS = {
  nothing: '三不沾！重来吧',
  lid: '谁给篮筐盖帽了？重来吧',
  blocked: '自己的线把球拦下了？重来吧',
  other: '打铁啦！重来吧',
};

/** The shot is far too long, and the backboard lies in pieces. Whose throw that was shows when the new one breaks too. */
export class map3021 extends LineLevel {
  nodeBall = bind();
  nodeNet = bind();
  nodeOverHoop = bind();
  nodeGuard = bind();

  override advice = '没有篮板？那就画一块！';
  override taunt = ['CC_nodeGuard', '球都投出城啦！'] as const;
  override cheer = ['CC_nodeGuard', '第二块了！赔！'] as const;

  private _bCrossUp = false;
  /** It has come as far as the ring. */
  private _bCameNear = false;
  private _board: Node | null = null;

  override init(): void {
    holdStill(this.nodeBall, this.nodeRole);
    this._hangInTheAir();
    this._role.aniNode = this.nodeRole;
    this.nodeRole.on(HeroEvent.toGround, this.onToGround, this);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  private _hangInTheAir(): void {
    this._role.holdPose('banzhuan_idle');
    this._role.spineRef.angle = LEAN;
    showShadow(this.nodeRole, false);
  }

  override onFirstStroke(stroke: Node): void {
    this._board = stroke;
    tune(stroke, { density: 5 });
    letGo(this.nodeBall, this.nodeRole);
    bodyOf(this.nodeBall).linearVelocity = THROW;
    cutScene(
      this,
      until(() => this.nodeBall.x > NEAR && !this._isBelowNet()),
      call(() => {
        this._bCameNear = true;
      }),
    );
    cutScene(
      this,
      sound(SOUND.throw),
      play(this.nodeGuard, 'jingxia', 'idle'),
      delay(FLIGHT),
      later(() => {
        const end = app.time + DANCES;
        return until(() => this._isPastHoop() || app.time > end);
      }),
      call(() => this._mock()),
    );
  }

  /** He stands there whatever becomes of his throw. */
  override isHopeless(): boolean {
    return false;
  }

  /** It has missed for good: what is still in the net may score. */
  private _isPastHoop(): boolean {
    return this._isBelowNet() || Math.abs(this.nodeBall.x) > screen.fullWidth / 2;
  }

  private _isBelowNet(): boolean {
    const { nodeBall: ball, nodeNet: net } = this;
    return ball.worldPosition.y < net.worldPosition.y - net.height;
  }

  private _mock(): void {
    if (this._bEnd) return;
    cutScene(this, play(this.nodeGuard, 'dance'));
    this.tellMiss(MISS[this._missed], this.nodeGuard);
  }

  private get _missed(): keyof typeof MISS {
    if (strokeCrosses(this.nodeOverHoop, this.nodeNet)) return 'lid';
    if (!this._bCameNear) return 'blocked';
    return this.nodeBall.x > screen.fullWidth / 2 ? 'nothing' : 'other';
  }

  onToGround(): void {
    if (!this._role.bHeld) return;
    showShadow(this.nodeRole, true);
    cutScene(this, relax(this.nodeRole), on(this._role.spineRef, rotateTo(0.15, 0)));
  }

  /** Something is in the ring. */
  onMsgGameMap1({ otherCollider }: TriggerPayload = {}): void {
    this._bCrossUp ||= otherCollider?.node === this.nodeBall;
  }

  /** Something is at the bottom of the net. */
  onMsgGameMap2({ otherCollider }: TriggerPayload = {}): void {
    if (!this._bCrossUp || otherCollider?.node !== this.nodeBall) return;
    this.nodeNet.scaleY = 1.3;
    this.nodeNet.runAction(scaleTo(0.6, 1).ease(elasticOut));
    this._bEnd = true;
    cutScene(
      this,
      sound(SOUND.basket),
      play(this.nodeGuard, 'jingxia', 'idle'),
      pose(this.nodeRole, 'dance'),
      win(),
    );
  }

  override applaud(): void {
    cutScene(
      this,
      delay(HOLDS),
      sound(SOUND.crack),
      call(() => snapInTwo(this._board!)),
      play(this.nodeGuard, 'jingxia', 'idle'),
    );
    cutScene(
      this,
      delay(HOLDS + 0.2),
      call(() => super.applaud()),
    );
  }
}
