import { call, delay, fadeOut, jumpTo, type Node, on, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import {
  ActionPad,
  appear,
  cutScene,
  dropPose,
  figureOf,
  GROUND_Y,
  pose,
  seat,
  setBodily,
  strikePose,
  turnTo,
  unseat,
  vanish,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { open, pickUp, rollOut } from './Capsule';
import { type Catch, Claw } from './Claw';

/** px/s from which the claw breaks the left wall. */
const BREAKING = 600;
/** Left of it he is on the wrong side of the machine's wall, and keeps the remote. */
const WALL_X = -160;
/** Pixels beside the claw within which the fingers get hold of him, and how far he hangs below them. */
const DOLL = { reach: 46, y: -66 };
/** Where the key rolls to; the other prizes stay before it, so many pixels apart. */
const PRIZES = { key: 300, first: 60, gap: 52 };
const SIGNAL_TIME = 0.8;
/** How far ahead the remote hops out of his hand, and where it stays at last: always within his reach. */
const DROPPED = { hop: 100, end: 350 };
/** px/s of a hop for joy. */
const JOY = 300;
const SOUND = { remote: 241, knock: 106, crash: 242 };

/**
 * 抓娃娃高手 The claw fetches the key easily enough. But he won't let go of the remote until he has been won himself,
 * and for that the machine's wall is in the way.
 */
export class map104 extends mapBase {
  nodeClaw = bind(Claw);
  nodeGrip = bind();
  nodeBalls = bind();
  nodeKey = bind();
  nodeMachineWell = bind();
  nodeMachineBad = bind();
  nodeMachineBadProp = bind();
  nodeLeftEffect = bind();
  nodeLeftEffectBig = bind();
  nodeRightEffect = bind();
  nodeYKQProp = bind();
  nodeYKQ = bind();
  nodeYKQSignal = bind();
  nodePropParent = bind();
  buttonClaw = bind(ActionPad, this.onTouchButtonClaw);

  /** He holds the remote. */
  _bRoleLocked = false;
  private _bKeyWon = false;
  private _prizes = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeClaw.onKnock = (side) => this._knock(side);
    this.nodeClaw.catchOf = (ball) => (ball ? this._catchBall(ball) : this._catchHero());
    this._role.aniNode = this.nodeRole;
    this.nodeRole.on(HeroEvent.toGround, this.toGround, this);
    this.controls.refuseWhile(() => this._bRoleLocked && this.nodeClaw.bAction);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2 });
  }

  // --- the remote

  /** He has touched it. Once the key is out he has no more use for it. */
  onMsgGameMap2(): void {
    if (this._bRoleLocked || this._bKeyWon) return;
    const claw = this.nodeClaw;
    const steering = (side: -1 | 1) => ({
      begin: () => {
        this._signal();
        claw.steer(side);
      },
      end: () => (claw.clawState = 0),
    });
    this._bRoleLocked = true;
    this.controls.steer({
      left: steering(-1),
      right: steering(1),
      jump: { begin: () => claw.drop(), keepsKey: true },
    });
    this.nodeYKQProp.active = false;
    this.nodeYKQ.parent = this._role.spineRef;
    this.nodeYKQ.active = true;
    this.buttonClaw.show();
    turnTo(this.nodeRole, 1);
    strikePose(this.nodeRole, 'yxj_idle');
  }

  onTouchButtonClaw(): void {
    if (this.nodeClaw.bAction) return;
    this._signal();
    this.nodeClaw.drop();
  }

  private _signal(): void {
    const signal = this.nodeYKQSignal;
    mgrSound.play(SOUND.remote);
    signal.stopAllActions();
    signal.runAction(seq(appear(signal), delay(SIGNAL_TIME), vanish(signal)));
  }

  /** A landing beyond the wall knocks it out of his hand. */
  toGround(): void {
    const { nodeRole: hero, nodeYKQProp: remote } = this;
    if (!this._bRoleLocked || hero.x <= WALL_X || hero.y >= 0) return;
    this._bRoleLocked = false;
    this.controls.steer();
    this.buttonClaw.hide();
    dropPose(hero);
    this.nodeYKQ.active = false;
    setBodily(remote, false);
    remote.worldPosition = this.nodeYKQ.worldPosition;
    remote.scale = 0.8;
    cutScene(
      this,
      appear(remote),
      on(remote, jumpTo(0.5, Math.min(remote.x + DROPPED.hop, DROPPED.end), GROUND_Y, 50)),
      call(() => setBodily(remote, true)),
    );
  }

  // --- the walls

  private _knock(side: -1 | 1): void {
    if (side < 0 && this.nodeClaw.moveSpeed >= BREAKING) {
      this._break();
      return;
    }
    mgrSound.play(SOUND.knock);
    flash(side < 0 ? this.nodeLeftEffect : this.nodeRightEffect);
  }

  private _break(): void {
    this.nodeClaw.bWallGone = true;
    this.nodeMachineWell.active = false;
    this.nodeMachineBad.active = true;
    this.nodeMachineBadProp.runAction(fadeOut(0.5));
    mgrSound.play(SOUND.crash);
    flash(this.nodeLeftEffectBig);
  }

  // --- the prizes

  private _catchBall(ball: Node): Catch {
    const isKey = ball.name === 'ball_key';
    const x = isKey ? PRIZES.key : PRIZES.first + PRIZES.gap * this._prizes++;
    return {
      grab: seq(...pickUp(ball, this.nodeGrip)),
      letGo: seq(...rollOut(ball, this.nodeBalls, this.nodePropParent, x)),
      after: () => {
        cutScene(
          this,
          delay(1),
          ...open(ball),
          call(() => isKey && this._winKey(ball)),
        );
      },
    };
  }

  /** He hops for joy. Outside the machine that makes him drop the remote. */
  private _winKey(ball: Node): void {
    this._bKeyWon = true;
    this.nodeKey.x = ball.x;
    this.nodeKey.active = true;
    ball.destroy();
    if (this._bRoleLocked) this._role.setSpeed({ x: 0, y: JOY });
  }

  private _catchHero(): Catch | null {
    const { nodeRole: hero, nodeGrip: grip } = this;
    const isUnder = Math.abs(hero.worldPosition.x - grip.worldPosition.x) < DOLL.reach;
    if (!isUnder || hero.x > WALL_X) return null;
    const scale = 1 / grip.worldTransform.a;
    const shadow = (picture: string | null) =>
      call(() => figureOf(hero)!.setAttachment('shadow', picture));
    return {
      grab: seq(shadow(null), seat(hero, grip, { y: DOLL.y, height: 0, scale, pose: 'jingxia' })),
      letGo: seq(unseat(hero, { seconds: 0, scale: 1 }), pose(hero, 'falling'), shadow('shadow')),
    };
  }
}

function flash(effect: Node): void {
  effect.stopAllActions();
  effect.opacity = 255;
  effect.runAction(fadeOut(0.3));
}
