import { Component, type Node, RigidBody, worldToScreen } from '@/engine';
import { Tools } from '@/framework';
import { HeroHorizontalState } from '@/level/hero/Gait';
import { GameHero } from '@/level/hero/GameHero';
import { screen } from '@/shell/frame/screen';
import { PhysicLine } from './PhysicLine';

/** px/s below which the hero counts as lying still, slowly as an egg may roll, and from which he or a stroke gets on. */
const STIRS = 4;
const GETS_ON = 15;
/** Seconds that somebody who comes to a halt takes from the one to the other. */
const HALTS = 0.8;
/** Pixels that a stroke falls before nothing of it can be left on the screen. */
const FALLEN = 500;
/** Share of his way that the place from which he is measured makes up in a second. */
const TRAIL = 2;
/** Pixels beyond the edge of the screen at which nothing of him is seen. */
const GONE = 50;

/**
 * Tells that an attempt has come to nothing: he lies still or is out of sight, and no stroke moves. Should a further
 * stroke bring life into it, it watches anew.
 */
export class Standstill extends Component {
  hero: Node = null!;
  /** What holds the strokes. */
  strokes: Node = null!;
  /** Whether so many seconds of it are enough. */
  isOver = (_seconds: number, _bOutOfSight: boolean): boolean => true;
  onStill = (_bOutOfSight: boolean) => {};

  private _place = { x: 0, y: 0 };
  private _seconds = 0;
  private _bTold = false;
  private _bOutOfSight = false;
  private _bGetsOn = false;
  /** Seconds since somebody last got on. */
  private _halted = 0;

  /** He is on his way to somewhere, or a stroke is. */
  get bGetsOn(): boolean {
    return this._bGetsOn;
  }

  /** He has just come to a halt, or is about to. */
  get bHalts(): boolean {
    return this.bStill || this._halted < HALTS;
  }

  get bStill(): boolean {
    return this._seconds > 0;
  }

  get bOutOfSight(): boolean {
    return this._bOutOfSight;
  }

  override start(): void {
    const { x, y } = this.hero.worldPosition;
    this._place = { x, y };
  }

  override update(dt: number): void {
    const { x, y } = this.hero.worldPosition;
    this._bOutOfSight = Math.abs(this._offset) > screen.fullWidth / 2 + GONE;
    const speed = TRAIL * Tools.distance(x, y, this._place.x, this._place.y);
    const bRests = speed < STIRS && this.hero.activeInScene;
    this._place.x += (x - this._place.x) * TRAIL * dt;
    this._place.y += (y - this._place.y) * TRAIL * dt;
    const bBusy = this._isStrokeBusy();
    this._bGetsOn = !this._bOutOfSight && (speed > GETS_ON || bBusy);
    this._halted = this._bGetsOn ? 0 : this._halted + dt;
    // No stroke brings him back, only his own feet.
    const bLeft = this._bOutOfSight && !this._bWalksBack;
    const bOver = bLeft || (bRests && !bBusy);
    this._seconds = bOver ? this._seconds + dt : 0;
    if (this._seconds === 0) this._bTold = false;
    else if (!this._bTold && this.isOver(this._seconds, this._bOutOfSight)) {
      this._bTold = true;
      this.onStill(this._bOutOfSight);
    }
  }

  /** Something has pushed him, but he walks towards the picture. */
  private get _bWalksBack(): boolean {
    const wayBack = this._offset < 0 ? HeroHorizontalState.right : HeroHorizontalState.left;
    return this.hero.getComponent(GameHero)?.horizontalState === wayBack;
  }

  /** Pixels that he is right of the middle of the screen. */
  private get _offset(): number {
    return worldToScreen(this.hero, this.hero.worldPosition).x - screen.width / 2;
  }

  /** One is being drawn, or on its way. */
  private _isStrokeBusy(): boolean {
    return this.strokes.getComponentsInChildren(PhysicLine).some(({ bDrawing, bCrumb, node }) => {
      if (bDrawing) return true;
      if (bCrumb || node.y < -FALLEN) return false;
      const { x = 0, y = 0 } = node.getComponent(RigidBody)?.linearVelocity ?? {};
      return Math.hypot(x, y) > GETS_ON;
    });
  }
}
