import {
  type Action,
  Component,
  call,
  delay,
  fadeIn,
  fadeOut,
  meanwhile,
  type Node,
  on,
} from '@/engine';
import { GameDoor } from '@/level/components/GameDoor';
import {
  type CutScene,
  cutScene,
  face,
  lockHero,
  onTap,
  stageTime,
  standsAt,
  walkTo,
} from '@/level/kit';

/** Least seconds between two taps. */
const SLOW = 1;
/** Pixels to either side within which he stands at it. */
const REACH = 70;

/** The false door: a tap opens it, and he hides behind it until the next. */
export class HidingDoor extends Component {
  hero: Node = null!;
  /** He has stepped out again, and still stands locked. */
  onOut = () => {};
  bInside = false;

  private _door: GameDoor = null!;
  private _passage: CutScene | null = null;
  private _lastTime = 0;

  /** He is behind it, or on his way in or out. */
  get isInUse(): boolean {
    return this.bInside || !!this._passage?.isPlaying;
  }

  override onLoad(): void {
    this._door = this.node.getComponent(GameDoor)!;
    onTap(this.node, () => this.enabled && this.onTouchDoorFalse());
  }

  override update(): void {
    if (this._door.bOpened && !this.isInUse && this._isHeThere) this.onRoleGoInDoor(this._stepUp());
  }

  override onDisable(): void {
    this._door.doClose();
  }

  onTouchDoorFalse(): void {
    if (stageTime(this.node) - this._lastTime < SLOW || this._passage?.isPlaying) return;
    this._lastTime = stageTime(this.node);
    if (this._door.bOpened) this._door.doClose();
    else this._door.doOpen();
    if (this.bInside) this._comeOut();
    else if (this._door.bOpened && this._isHeThere) this.onRoleGoInDoor(meanwhile(this._stepUp()));
  }

  private get _isHeThere(): boolean {
    return standsAt(this.hero, this.node, REACH);
  }

  private _stepUp(): Action {
    return walkTo(this.hero, this.node, { seconds: 0.35 });
  }

  onRoleGoInDoor(steps: Action): void {
    this._passage = cutScene(
      this.node,
      lockHero(),
      steps,
      on(this.hero, fadeOut(0.4)),
      call(() => this._shut(true)),
    );
  }

  private _comeOut(): void {
    const { hero } = this;
    this._passage = cutScene(
      this.node,
      on(hero, delay(0.3), fadeIn(0.4)),
      call(() => this._shut(false)),
      face(hero, 'right'),
      call(() => this.onOut()),
    );
  }

  private _shut(bInside: boolean): void {
    this.bInside = bInside;
    this._door.doClose();
  }
}
