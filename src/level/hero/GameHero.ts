import {
  type Collider,
  type Contact,
  getHost,
  type Node,
  RigidBody,
  type Sprite,
  type Vec2,
} from '@/engine';
import { ComponentBase, NodeGroup, type Spine, Tools } from '@/framework';
import { dress } from '@/player/outfit/dress';
import { mgrPool } from '@/shell/effects/mgrPool';
import { mgrSound } from '@/shell/sound/mgrSound';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { HARMS } from '../harms';
import { Springy } from '../motion/Springy';
import { kickUpDust } from './dust';
import { NoFoothold } from './NoFoothold';
import { POSES, type Pose, type PoseName } from './poses';

/** Which way the hero moves by himself. */
export const HeroHorizontalState = {
  static: 0,
  left: 1,
  right: 2,
  up: 3,
  down: 4,
  slide: 5,
} as const;
export type HeroHorizontalState = (typeof HeroHorizontalState)[keyof typeof HeroHorizontalState];

/** Movements of the figure. */
export const ANI = {
  idle: 'idle',
  jump: 'jump',
  jump01: 'jump01',
  jump02: 'jump02',
  jump03: 'jump03',
  walk: 'walk',
  red: 'bianhong',
  jump01_xuli: 'jump01_xuli',
} as const;

/** What `aniNode` hears, so that it can move like the hero. */
export const HeroEvent = {
  /** (names, true) whenever the hero changes his movement by himself. */
  ani: 'ani',
  /** (-1 or 1) whenever he is told where to go. */
  scaleX: 'scaleX',
  /** (the ground's collider) at every landing. */
  toGround: 'toGround',
} as const;

const JUMP_SOUND = 102;
/** px/s; who rises faster has just taken off and can't land. */
const RISING = 20;
/** px/s; who lands faster raises dust. */
const DUSTY = 300;
/** px/s: when he turns or stops he gives in a little, as if he had landed so fast. */
const JOLT = 170;
/** px/s downwards; nobody climbs down so fast. */
const FALLING = 200;
/** px/s upwards: faster than in any jump of his own. */
const FLUNG = 600;
/** px/s downwards: faster than after any jump of his own, and he is afraid. */
const PLUNGING = 700;
/** The figure stands a trace behind the middle of its body. */
const FIGURE_X = -2;

declare module '@/framework' {
  interface Messages {
    /** The hero wears something else; the payload is the part's id. */
    MSG_ROLE_PART_CHANGE: number | null;
  }
}

/**
 * Makes its node the player's hero. The node stands at his feet. Walking moves the node, jumping and falling is
 * physics.
 */
export class GameHero extends ComponentBase {
  /** 只能跳一次: one jump until he lands. */
  bJumpOne = true;
  /** 跟随动作节点: hears the events above. */
  aniNode: Node | null = null;
  /** 圆蛋节点: shown in place of the figure. It lies outside the hero's node. */
  nodeRoleCircle: Node | null = null;
  /** 圆蛋图片 */
  spriteCircle: Sprite | null = null;
  /** 圆蛋图片1 */
  spriteCircle1: Sprite | null = null;
  /** 是否是画线关卡: there he wears his outfit. */
  bStageLine = false;

  /** px/s */
  jumpSpeed1 = 550;
  moveSpeed1 = 200;
  slideDirection: 'left' | 'right' = 'right';
  /** Least seconds between two jumps, and most jumps before landing, when he may jump in the air. */
  jumpSpacing = 0;
  jumpMaxCount = 999;
  /** Places of the world beyond which he dies; -1 for none. */
  leftLimit = -1;
  rightLimit = -1;
  bottomLimit = -60;

  horizontalState: HeroHorizontalState = HeroHorizontalState.static;
  /** Jumps since the last landing; 0 on the ground. */
  jumpCount = 0;
  /** What he carries keeps him from jumping. */
  bLaden = false;
  spineRef: Spine = null!;
  private _springy: Springy = null!;
  _body: RigidBody = null!;
  _lastJumpTime = 0;
  _bDead = false;
  private _pose: Pose = {};
  private _bHeld = false;
  private _bHelpless = false;

  override onLoad(): void {
    super.onLoad();
    this._body = this.node.getComponent(RigidBody)!;
    this.node.destroyAllChildren();
    this._bringFigure();
    if (this.nodeRoleCircle) this._becomeRound(this.nodeRoleCircle);
    this.refreshRole();
    this.registerListeners({ MSG_ROLE_PART_CHANGE: this.refreshRole });
  }

  private _bringFigure(): void {
    const spine = mgrPool.get('spine', 'quibbet')!;
    spine.transient = true;
    spine.group = NodeGroup.actor;
    spine.x = FIGURE_X;
    this._springy = spine.addComponent(Springy);
    this.spineRef = this.node.addChild(spine);
    this._animate(ANI.idle);
    spine.trySetMix(ANI.jump02, ANI.idle, 0.1);
    spine.trySetMix(ANI.jump02, ANI.walk, 0.1);
  }

  private _becomeRound(circle: Node): void {
    this.spineRef.active = false;
    circle.parent = this.node;
    circle.setPosition(0, 0);
    circle.angle = 0;
  }

  /** Seated, knocked down or flung: he stops, and nobody makes him walk or jump. */
  get bHelpless(): boolean {
    return this._bHelpless;
  }
  set bHelpless(bHelpless: boolean) {
    this._bHelpless = bHelpless;
    if (bHelpless && this._halt(this.horizontalState)) this.tryToPlayIdle();
  }

  // --- walking

  leftBegin(): void {
    if (this._go(HeroHorizontalState.left, -1)) this.tryToPlayWalk();
  }

  rightBegin(): void {
    if (this._go(HeroHorizontalState.right, 1)) this.tryToPlayWalk();
  }

  leftEnd(): void {
    if (this._halt(HeroHorizontalState.left)) this.tryToPlayIdle();
  }

  rightEnd(): void {
    if (this._halt(HeroHorizontalState.right)) this.tryToPlayIdle();
  }

  // --- swimming and climbing

  leftWatorBegin(): void {
    if (this._go(HeroHorizontalState.left, -1)) this.tryToPlayWator();
  }

  rightWatorBegin(): void {
    if (this._go(HeroHorizontalState.right, 1)) this.tryToPlayWator();
  }

  leftWatorEnd(): void {
    if (this._halt(HeroHorizontalState.left)) this.tryToPlayWator();
  }

  rightWatorEnd(): void {
    if (this._halt(HeroHorizontalState.right)) this.tryToPlayWator();
  }

  downBegin(): void {
    if (this._go(HeroHorizontalState.down)) this.tryToPlayWator();
  }

  upBegin(): void {
    if (this._go(HeroHorizontalState.up)) this.tryToPlayWator();
  }

  downEnd(): void {
    if (this._halt(HeroHorizontalState.down)) this.tryToPlayWator();
  }

  upEnd(): void {
    if (this._halt(HeroHorizontalState.up)) this.tryToPlayWator();
  }

  _face(direction: -1 | 1): void {
    if (this.spineRef.scaleX !== direction) this._springy.squeeze(JOLT);
    this.spineRef.scaleX = direction;
    this.spineRef.x = direction * FIGURE_X;
    this.aniNode?.emit(HeroEvent.scaleX, direction);
  }

  /** False when he can't. */
  private _go(state: HeroHorizontalState, facing?: -1 | 1): boolean {
    if (this._bHelpless) return false;
    if (facing) this._face(facing);
    this.horizontalState = state;
    this.setHorizontalZero();
    return true;
  }

  /** False when he moves another way by now. */
  private _halt(state: HeroHorizontalState): boolean {
    if (this.horizontalState !== state) return false;
    this.horizontalState = HeroHorizontalState.static;
    this._springy.squeeze(JOLT);
    return true;
  }

  override update(dt: number): void {
    this._move(dt * this.moveSpeed1);
    this._flounder();
    this._checkLimits();
  }

  private _move(way: number): void {
    const { node } = this;
    switch (this.horizontalState) {
      case HeroHorizontalState.left:
        node.x -= way;
        break;
      case HeroHorizontalState.right:
        node.x += way;
        break;
      case HeroHorizontalState.up:
        node.y += way;
        break;
      case HeroHorizontalState.down:
        // The level gives him his weight back.
        this._body.gravityScale = 0;
        node.y -= way;
        break;
      case HeroHorizontalState.slide:
        node.x += this.slideDirection === 'left' ? -2 * way : 2 * way;
        this.tryToPlayIdle();
    }
  }

  private _checkLimits(): void {
    if (this._bDead) return;
    const { tx, ty } = this.node.worldTransform;
    const { leftLimit, rightLimit, bottomLimit } = this;
    if (leftLimit !== -1 && tx < leftLimit) this.sendDeadMsg();
    else if (rightLimit !== -1 && tx > rightLimit) this.sendDeadMsg();
    else if (bottomLimit !== -1 && ty < bottomLimit) this.sendDeadMsg();
  }

  /** Nobody dies twice. */
  sendDeadMsg(): void {
    if (this._bDead) return;
    this._bDead = true;
    this.sendMsg(GameMsgStrs[GameMsgIds.dead]);
  }

  // --- jumping and landing

  jump(): void {
    if (!this._mayJump()) return;
    this._takeOff({ x: this._body.linearVelocity.x, y: this.jumpSpeed1 });
  }

  _mayJump(): boolean {
    if (this._bHelpless || this.bLaden) return false;
    if (this.bJumpOne) return this.jumpCount === 0;
    if (this.jumpCount >= this.jumpMaxCount) return false;
    const passed = Tools.timeSince(this._lastJumpTime);
    log('jump passTime: ', passed);
    log('jumpSpacing: ', this.jumpSpacing);
    return passed >= this.jumpSpacing;
  }

  _takeOff(speed: Vec2): void {
    this._lastJumpTime = Tools.time();
    this._body.linearVelocity = speed;
    this.jumpCount++;
    log('跳', this.jumpCount);
    this._animate(ANI.jump01, ANI.jump02);
    mgrSound.play(JUMP_SOUND);
  }

  override onBeginContact(contact: Contact, self: Collider, other: Collider): void {
    if (!this._isTakingOff()) this.stantOn(contact, self, other);
  }

  /**
   * Lands also where no touch begins anew, such as under a ceiling that ended the jump at once. Who hasn't jumped
   * stays as he is: levels forbid a jump by a `jumpCount` of their own.
   */
  override onPreSolve(contact: Contact, self: Collider, other: Collider): void {
    const hasJumped = this.jumpCount > 0 && this._lastJumpTime > 0;
    if (hasJumped && !this._isTakingOff()) this.stantOn(contact, self, other);
  }

  /** On his way up he may still touch the next piece of ground, which must not give him a second jump. */
  private _isTakingOff(): boolean {
    return this.jumpCount > 0 && this._body.linearVelocity.y > RISING;
  }

  stantOn(contact: Contact, _self: Collider, other: Collider): void {
    if (!isSolid(other) || !isBelow(contact)) return;
    log('踩到东西了', other.node.name);
    this._comeDown(-this._body.linearVelocity.y);
    this.aniNode?.emit(HeroEvent.toGround, other);
    this.jumpCount = 0;
    this._lastJumpTime = 0;
    if (this.bStageLine) return;
    if (this.horizontalState === HeroHorizontalState.static) this.tryToPlayIdle();
    else this.tryToPlayWalk();
  }

  private _comeDown(speed: number): void {
    this._springy.squeeze(speed);
    if (speed > DUSTY) kickUpDust(this.node);
  }

  /** Who has lost the ground under his feet, or was shot up from it, doesn't stand or walk in the air. */
  private _flounder(): void {
    const bFlung = this._body.linearVelocity.y > FLUNG;
    if (this.bStageLine || this._bHeld || !(this.bFalling || bFlung)) return;
    const current = this.spineRef.getCurAnimation();
    const bWalks = this.jumpCount === 0 && (current === ANI.walk || current === ANI.idle);
    const bPlunges = current === ANI.jump02 && this._body.linearVelocity.y < -PLUNGING;
    if (bWalks) this.playAni(ANI.jump02);
    else if (bPlunges) this.playAni(HARMS.fall);
  }

  get bFalling(): boolean {
    return this._body.linearVelocity.y <= -FALLING;
  }

  // --- speed

  setSpeed(speed: Vec2, angularVelocity = 0): void {
    this._body.linearVelocity = speed;
    this._body.angularVelocity = angularVelocity;
  }

  setHorizontalZero(): void {
    this._body.linearVelocity = { x: 0, y: this._body.linearVelocity.y };
  }

  // --- movements of the figure

  /** For levels: nobody copies what is played here. */
  playAni(names: string | readonly string[], bLoop?: boolean): void {
    this.spineRef.play(names, bLoop);
  }

  /** Other movements stand in for his own from now on, such as those with an umbrella; null for his own. */
  setPose(pose: PoseName | Pose | null): void {
    this._pose = typeof pose === 'string' ? POSES[pose] : (pose ?? {});
    this._showOwn();
  }

  /** What he shows for one of his own movements. */
  posed(name: string): string {
    return this._pose[name] ?? name;
  }

  /** Like `playAni`, but no step and no landing ends it until `dropPose`. */
  holdPose(names: string | readonly string[], bLoop?: boolean): void {
    this._bHeld = true;
    this.playAni(names, bLoop);
  }

  dropPose(): void {
    this._bHeld = false;
    this._showOwn();
  }

  get bHeld(): boolean {
    return this._bHeld;
  }

  private _showOwn(): void {
    const bStands = this.horizontalState === HeroHorizontalState.static;
    if (this.jumpCount > 0 && this._lastJumpTime > 0) this._animate(ANI.jump02);
    else this._animate(bStands ? ANI.idle : ANI.walk);
  }

  tryToPlayWalk(): void {
    if (this._mayShow(ANI.walk)) this._animate(ANI.walk);
  }

  tryToPlayIdle(): void {
    if (this._mayShow(ANI.idle)) this._animate(ANI.idle);
  }

  tryToPlayWator(): void {
    if (this._mayShow(ANI.jump01)) this._animate(ANI.jump);
  }

  tryToPlayBianHong(): void {
    if (!this._mayShow(ANI.red)) return;
    this.spineRef.play(ANI.red, false);
    this.aniNode?.emit(HeroEvent.ani, [ANI.red], true);
  }

  _mayShow(current: string): boolean {
    return (
      this.jumpCount === 0 &&
      !this._bHeld &&
      this.spineRef.getCurAnimation() !== this.posed(current)
    );
  }

  _animate(...names: string[]): void {
    if (this._bHeld) return;
    this.spineRef.play(names.map((name) => this.posed(name)));
    this.aniNode?.emit(HeroEvent.ani, names, true);
  }

  // --- outfit

  refreshRole(): void {
    if (this.bStageLine) dress(this.spineRef, [this.spriteCircle, this.spriteCircle1]);
  }
}

const isSolid = ({ sensor, node }: Collider) => !sensor && !node.getComponent(NoFoothold);

/** Whether the touched thing lies under the hero; a trace of slope in a wall's side doesn't make it ground. */
export const isBelow = (contact: Contact) => contact.normal.y < -0.01;

const log = (...parts: unknown[]) => getHost().log('log', ...parts);
