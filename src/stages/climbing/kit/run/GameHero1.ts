import type { Collider, Contact, ProgressBar } from '@/engine';
import { NodeGroup, Timer, Tools } from '@/framework';
import { ANI, GameHero, HeroHorizontalState, isBelow } from '@/level/hero/GameHero';
import { stageTime } from '@/level/stageTime';

/** px/s sideways of a jump to one side. */
const LEAP_SPEED = 250;
/** Seconds in which the charge is full. */
const FULL_CHARGE = 1;
/** Share of the jump's speed without any charge, and what a full one adds. */
const LEAST_JUMP = 0.4;
const CHARGED_JUMP = 0.8;
/** Seconds for which a direction still counts after its pad was let go. */
const MEMORY = 0.1;
const BAR_PLACE = { x: -45, y: 40 };

/** The hero of some climbing levels: the longer the jump pad is held, the higher he jumps. */
export class GameHero1 extends GameHero {
  /** 蓄力条: lies outside the hero's node. */
  progressBar: ProgressBar | null = null;

  /** What he stands on, once for each touch. */
  stantOnColliders: Collider[] = [];
  /** Where the next jump goes. */
  tempHorizontalState: HeroHorizontalState = HeroHorizontalState.static;
  _bTouchJump = false;
  _jumpStartTime = 0;
  private _forgetting: Timer[] = [];

  override onLoad(): void {
    super.onLoad();
    const bar = this.progressBar?.node;
    if (!bar) return;
    this.spineRef.addChild(bar);
    bar.setPosition(BAR_PLACE.x, BAR_PLACE.y);
    bar.active = false;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.progressBar?.node.active) this.progressBar.progress = this._charge;
  }

  private get _charge(): number {
    if (!this._jumpStartTime) return 0;
    return Tools.clampf((stageTime(this.node) - this._jumpStartTime) / FULL_CHARGE, 0, 1);
  }

  // --- directions

  override leftBegin(): void {
    if (this._aim(HeroHorizontalState.left, -1)) super.leftBegin();
  }

  override rightBegin(): void {
    if (this._aim(HeroHorizontalState.right, 1)) super.rightBegin();
  }

  override leftEnd(): void {
    this._forgetLater(HeroHorizontalState.left);
    super.leftEnd();
  }

  override rightEnd(): void {
    this._forgetLater(HeroHorizontalState.right);
    super.rightEnd();
  }

  /** Whether he may walk there: in the air he doesn't even turn, and while he gathers strength he only turns. */
  private _aim(state: HeroHorizontalState, direction: -1 | 1): boolean {
    this.tempHorizontalState = state;
    if (this.jumpCount > 0) return false;
    for (const timer of this._forgetting.splice(0)) timer.stop();
    if (this._bTouchJump) this.face(direction);
    return !this._bTouchJump;
  }

  private _forgetLater(state: HeroHorizontalState): void {
    const forget = () => {
      if (this.tempHorizontalState !== state) return;
      this.tempHorizontalState = HeroHorizontalState.static;
    };
    this._forgetting.push(Timer.callLater(MEMORY, forget, this.node));
  }

  // --- jumping

  jumpBegin(): void {
    if (this.stantOnColliders.length === 0) return;
    this._jumpStartTime = stageTime(this.node);
    if (this.jumpCount > 0) {
      this.jump();
      return;
    }
    this._bTouchJump = true;
    super.leftEnd();
    super.rightEnd();
    this.playAni(ANI.jump01_xuli);
    this._showBar(true);
  }

  jumpEnd(): void {
    if (!this._bTouchJump) return;
    this.dropCharge();
    this.jump();
  }

  /** The strength that he has gathered is gone: to let go of the pad is no jump any more. */
  dropCharge(): void {
    if (!this._bTouchJump) return;
    this._bTouchJump = false;
    this.playAni(ANI.idle);
    this._showBar(false);
  }

  private _showBar(bShown: boolean): void {
    if (!this.progressBar) return;
    this.progressBar.progress = 0;
    this.progressBar.node.active = bShown;
  }

  override jump(): void {
    if (!this._mayJump) return;
    const { x } = this.velocity;
    const y = this.jumpSpeed1 * (LEAST_JUMP + CHARGED_JUMP * this._charge);
    const aim = this.tempHorizontalState;
    if (aim === HeroHorizontalState.left) this.takeOff({ x: -LEAP_SPEED, y });
    else if (aim === HeroHorizontalState.right) this.takeOff({ x: LEAP_SPEED, y });
    else this.takeOff({ x, y });
  }

  // --- what he stands on and bumps into

  override onBeginContact(contact: Contact, self: Collider, other: Collider): void {
    if (!other.sensor && isBelow(contact)) this.stantOnColliders.push(other);
    super.onBeginContact(contact, self, other);
    this.sideContact(contact, self, other);
  }

  override onEndContact(_contact: Contact, _self: Collider, other: Collider): void {
    const index = this.stantOnColliders.indexOf(other);
    if (index >= 0) this.stantOnColliders.splice(index, 1);
  }

  /** Who was thrown up can be steered without having jumped, and neither walks nor stands there in the air. */
  override get bOnFeet(): boolean {
    return this.stantOnColliders.length > 0 && super.bOnFeet;
  }

  /** Platforms throw him back from their sides and hold him on their tops. */
  sideContact(contact: Contact, _self: Collider, other: Collider): void {
    if (other.sensor || other.node.group !== NodeGroup.platform) return;
    const { x, y } = this.velocity;
    const { normal } = contact;
    if (normal.x > SIDE) this.velocity = { x: -Math.abs(x), y };
    else if (normal.x < -SIDE) this.velocity = { x: Math.abs(x), y };
    else if (normal.y < 0) this.velocity = { x: 0, y };
  }
}

/** A normal that leans less than this belongs to a top or a bottom. */
const SIDE = 0.01;
