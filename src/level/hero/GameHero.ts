import {
  type Collider,
  type Contact,
  getHost,
  type Node,
  RigidBody,
  type Sprite,
  type Vec2,
} from '@/engine';
import { ComponentBase, type Spine } from '@/framework';
import { dress } from '@/player/outfit/dress';
import { mgrSound } from '@/shell/sound/mgrSound';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { kickUpDust } from './dust';
import { Gait, HeroHorizontalState } from './Gait';
import { ANI, HeroEvent, HeroFigure } from './HeroFigure';
import { Jumps } from './Jumps';
import { NoFoothold } from './NoFoothold';
import type { Pose, PoseName } from './poses';

export { ANI, HeroEvent, HeroHorizontalState };

const JUMP_SOUND = 102;
/** px/s; who rises faster has just taken off and can't land. */
const RISING = 20;
/** px/s; who lands faster raises dust. */
const DUSTY = 300;
/** px/s; nobody climbs down so fast, and who is thrown up so fast leaves the ground. */
const FALLING = 200;
/** px/s upwards: faster than in any jump of his own. */
const FLUNG = 600;
/** px/s downwards: faster than after any jump of his own, and he is afraid. */
const PLUNGING = 700;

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
  /** 跟随动作节点: hears the events of `HeroEvent`. */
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
  /** What he carries keeps him from jumping. */
  bLaden = false;
  /** Places of the world beyond which he dies; -1 for none. */
  leftLimit = -1;
  rightLimit = -1;
  bottomLimit = -60;

  _bDead = false;
  private _bHelpless = false;
  private _rigidBody: RigidBody | null = null;
  private readonly _figure = new HeroFigure(this);
  private readonly _gait = new Gait();
  private readonly _jumps = new Jumps(this);

  override onLoad(): void {
    super.onLoad();
    this.node.destroyAllChildren();
    this._figure.appear(this.node);
    if (this.nodeRoleCircle) this._becomeRound(this.nodeRoleCircle);
    this.refreshRole();
    this.registerListeners({ MSG_ROLE_PART_CHANGE: this.refreshRole });
  }

  private _becomeRound(circle: Node): void {
    this.spineRef.active = false;
    circle.parent = this.node;
    circle.setPosition(0, 0);
    circle.angle = 0;
  }

  refreshRole(): void {
    if (this.bStageLine) dress(this.spineRef, [this.spriteCircle, this.spriteCircle1]);
  }

  /** Seated, knocked down or flung: he stops, and nobody makes him walk or jump. */
  get bHelpless(): boolean {
    return this._bHelpless;
  }
  set bHelpless(bHelpless: boolean) {
    this._bHelpless = bHelpless;
    if (bHelpless) this.stand();
  }

  // --- walking

  get horizontalState(): HeroHorizontalState {
    return this._gait.state;
  }
  set horizontalState(state: HeroHorizontalState) {
    this._gait.state = state;
  }

  /** He goes somewhere by himself. */
  get bMoving(): boolean {
    return this._gait.bMoving;
  }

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

  /** Whichever way he went. */
  stand(): void {
    if (this._halt(this.horizontalState)) this.tryToPlayIdle();
  }

  /** His feet run away with him until he is told to go or stand. */
  slide(side = this.slideDirection): void {
    this.slideDirection = side;
    this._gait.state = HeroHorizontalState.slide;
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

  /** False when he can't. */
  private _go(state: HeroHorizontalState, facing?: 1 | -1): boolean {
    if (this._bHelpless) return false;
    if (facing) this.face(facing);
    this._gait.state = state;
    this.setHorizontalZero();
    return true;
  }

  /** False when he moves another way by now, or stands. */
  private _halt(state: HeroHorizontalState): boolean {
    if (!this._gait.end(state)) return false;
    this._figure.jolt();
    return true;
  }

  override update(dt: number): void {
    this._gait.carry(this.node, dt * this.moveSpeed1, this.slideDirection);
    // The level gives him his weight back.
    if (this.horizontalState === HeroHorizontalState.down) this.weight = 0;
    if (this.horizontalState === HeroHorizontalState.slide) this.tryToPlayIdle();
    this._flounder();
    this._checkLimits();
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

  /** Jumps since the last landing; 0 on the ground. */
  get jumpCount(): number {
    return this._jumps.count;
  }
  set jumpCount(count: number) {
    this._jumps.count = count;
  }

  get _lastJumpTime(): number {
    return this._jumps.lastTime;
  }

  jump(): void {
    if (this._mayJump) this.takeOff({ x: this.velocity.x, y: this.jumpSpeed1 });
  }

  /** A key that is let go behind a dialog sends nobody flying when that closes. */
  get _mayJump(): boolean {
    return !this.node.atRest && !this._bHelpless && this._jumps.mayJump;
  }

  /** A jump at any speed, whether he may or not. */
  takeOff(speed: Vec2): void {
    this._jumps.begin();
    this.velocity = speed;
    this._figure.show(ANI.jump01, ANI.jump02);
    mgrSound.play(JUMP_SOUND);
  }

  /** Until he lands he can't jump: no late jump off what gives way under him. */
  spendJump(): void {
    this._jumps.spend();
  }

  override onBeginContact(contact: Contact, self: Collider, other: Collider): void {
    if (!this._isTakingOff()) this.stantOn(contact, self, other);
  }

  /** Lands also where no touch begins anew, such as under a ceiling that ended the jump at once. */
  override onPreSolve(contact: Contact, self: Collider, other: Collider): void {
    if (this._jumps.bJumping && !this._isTakingOff()) this.stantOn(contact, self, other);
  }

  /** On his way up he may still touch the next piece of ground, which must not give him a second jump. */
  private _isTakingOff(): boolean {
    return this.jumpCount > 0 && this.velocity.y > RISING;
  }

  stantOn(contact: Contact, _self: Collider, other: Collider): void {
    if (!isSolid(other) || !isBelow(contact)) return;
    log('踩到东西了', other.node.name);
    this._comeDown(-this.velocity.y);
    this.aniNode?.emit(HeroEvent.toGround, other);
    this._jumps.land();
    if (this.bStageLine) return;
    if (this.bMoving) this.tryToPlayWalk();
    else this.tryToPlayIdle();
  }

  private _comeDown(speed: number): void {
    this._figure.giveIn(speed);
    if (speed > DUSTY) kickUpDust(this.node);
  }

  /** Who has lost the ground under his feet, or was shot up from it, doesn't stand or walk in the air. */
  private _flounder(): void {
    const { y } = this.velocity;
    if (!this.bStageLine && (this.bFalling || y > FLUNG)) this._figure.flounder(y < -PLUNGING);
  }

  get bFalling(): boolean {
    return this.velocity.y <= -FALLING;
  }

  // --- his body

  get _body(): RigidBody {
    this._rigidBody ??= this.node.getComponent(RigidBody)!;
    return this._rigidBody;
  }

  /** px/s. Assign a whole vector. */
  get velocity(): Readonly<Vec2> {
    return this._body.linearVelocity;
  }
  set velocity(velocity: Readonly<Vec2>) {
    this._body.linearVelocity = velocity;
  }

  /** Times the world's gravity: 3 as a rule, 0 and he hangs in the air. */
  get weight(): number {
    return this._body.gravityScale;
  }
  set weight(weight: number) {
    this._body.gravityScale = weight;
  }

  setSpeed(speed: Vec2, angularVelocity = 0): void {
    this.velocity = speed;
    this._body.angularVelocity = angularVelocity;
    if (speed.y > FALLING && !this.bStageLine) this._figure.flounder(false);
  }

  setHorizontalZero(): void {
    this.velocity = { x: 0, y: this.velocity.y };
  }

  // --- his figure

  get spineRef(): Spine {
    return this._figure.spine;
  }

  get bOnFeet(): boolean {
    return this.jumpCount === 0;
  }

  get movement(): string {
    if (this._jumps.bJumping) return ANI.jump02;
    return this.bMoving ? ANI.walk : ANI.idle;
  }

  /** He looks right (1) or left (-1). */
  face(facing: 1 | -1): void {
    this._figure.face(facing);
  }

  /** For levels: nobody copies what is played here. */
  playAni(names: string | readonly string[], bLoop?: boolean): void {
    this.spineRef.play(names, bLoop);
  }

  /** Other movements stand in for his own from now on, such as those with an umbrella; null for his own. */
  setPose(pose: PoseName | Pose | null): void {
    this._figure.setPose(pose);
  }

  /** What he shows for one of his own movements. */
  posed(name: string): string {
    return this._figure.posed(name);
  }

  /** Like `playAni`, but no step and no landing ends it until `dropPose`. */
  holdPose(names: string | readonly string[], bLoop?: boolean): void {
    this._figure.hold(names, bLoop);
  }

  dropPose(): void {
    this._figure.drop();
  }

  get bHeld(): boolean {
    return this._figure.bHeld;
  }

  tryToPlayWalk(): void {
    this._figure.showOnFeet(ANI.walk);
  }
  tryToPlayIdle(): void {
    this._figure.showOnFeet(ANI.idle);
  }
  tryToPlayWator(): void {
    this._figure.showOnFeet(ANI.jump, ANI.jump01);
  }
  tryToPlayBianHong(): void {
    this._figure.blush();
  }
}

const isSolid = ({ sensor, node }: Collider) => !sensor && !node.getComponent(NoFoothold);

/** Whether the touched thing lies under the hero; a trace of slope in a wall's side doesn't make it ground. */
export const isBelow = (contact: Contact) => contact.normal.y < -0.01;

const log = (...parts: unknown[]) => getHost().log('log', ...parts);
