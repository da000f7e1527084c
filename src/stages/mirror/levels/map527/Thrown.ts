import { Component, Node, type Vec2 } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { GameHero } from '@/level/hero/GameHero';
import { GROUND_Y } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** He leaves the finger so many times faster than it last moved. */
const SWING = 3;
/** Around his body and both his hands: a player who lends him one pulls there. */
const GRIP = { width: 120, height: 96 };

/** Lets a finger pick the hero up, and throw him as it lets go. */
export class Thrown extends Component {
  /** His head stays below it. */
  ceiling = Infinity;

  private _finger: number | null = null;
  private _tempGravityScale = 0;
  /** px/s of the finger's last move. */
  private _speed: Vec2 = { x: 0, y: 0 };
  private _frameTime = 1 / 60;

  get isHeld(): boolean {
    return this._finger !== null;
  }

  private get _hero(): GameHero {
    return this.node.getComponent(GameHero)!;
  }

  override onLoad(): void {
    const grip = this.node.addChild(new Node('grip'));
    grip.transient = true;
    grip.anchorY = 0;
    grip.setContentSize(GRIP.width, GRIP.height);
    registerTouchHandler(grip, this.onTouchRole, this);
  }

  override update(dt: number): void {
    if (dt > 0) this._frameTime = dt;
  }

  onTouchRole(event: EventTouchEx): void {
    if (this._hero.bHelpless) return;
    if (event.name === 'began' && !this.isHeld) this._take(event.id);
    else if (event.id !== this._finger) return;
    else if (event.name === 'moved') this._carry(event.getDelta());
    else this._throw();
  }

  private _take(finger: number): void {
    const { _hero: hero } = this;
    this._finger = finger;
    this._speed = { x: 0, y: 0 };
    this._tempGravityScale = hero.weight;
    hero.weight = 0;
    hero.setSpeed(this._speed);
    hero.holdPose('falling');
  }

  /** Not into the rock: he would never come out again. */
  private _carry({ x, y }: Vec2): void {
    const { node, _frameTime } = this;
    const side = (mgrDirector.width - node.width) / 2;
    node.setPosition(
      Tools.clampf(node.x + x, -side, side),
      Tools.clampf(node.y + y, GROUND_Y, this.ceiling - node.height),
    );
    this._speed = { x: x / _frameTime, y: y / _frameTime };
  }

  private _throw(): void {
    const { _hero: hero, _speed: speed } = this;
    this._finger = null;
    hero.weight = this._tempGravityScale;
    hero.setSpeed({ x: SWING * speed.x, y: SWING * speed.y });
    hero.dropPose();
  }
}
