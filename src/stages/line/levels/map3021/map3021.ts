import { call, delay, elasticOut, type Node, on, rotateTo, scaleTo } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import { cutScene, play, pose, relax, remark, sound, win } from '@/level/kit';
import { bodyOf, holdStill, LineLevel, letGo, showShadow, tune } from '@/stages/line/kit';

/** px/s */
const THROW = { x: 600, y: 1000 };
/** Degrees by which he leans back. */
const LEAN = 20;
const SOUND = { throw: 121, basket: 120 };
/** Seconds after which every throw has hit or missed. */
const FLIGHT = 2.5;

/** The shot is far too long, and the backboard lies in pieces. */
export class map3021 extends LineLevel {
  nodeBall = bind();
  nodeNet = bind();
  nodeGuard = bind();

  override complaint = '';

  private _bCrossUp = false;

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

  /** Thrower, basket and backboard. */
  override get winView(): WinView {
    return this.wholeView;
  }

  private _hangInTheAir(): void {
    this._role.holdPose('banzhuan_idle');
    this._role.spineRef.angle = LEAN;
    showShadow(this.nodeRole, false);
  }

  override onFirstStroke(stroke: Node): void {
    tune(stroke, { density: 5 });
    letGo(this.nodeBall, this.nodeRole);
    bodyOf(this.nodeBall).linearVelocity = THROW;
    cutScene(
      this,
      sound(SOUND.throw),
      play(this.nodeGuard, 'jingxia', 'idle'),
      delay(FLIGHT),
      call(() => this._mock()),
    );
  }

  private _mock(): void {
    if (this._bEnd) return;
    cutScene(this, play(this.nodeGuard, 'dance'));
    remark(this.nodeGuard, '这也叫投篮？', 3);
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
    if (this._bDead || !this._bCrossUp || otherCollider?.node !== this.nodeBall) return;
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
}
