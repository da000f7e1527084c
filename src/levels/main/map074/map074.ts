import { type Node, PolygonCollider, tweenTo } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDragHorizontal } from '@/level/components/GameDragHorizontal';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { recoverRolePhusic, turnTo } from '@/level/kit';
import { Leaning } from '@/sets/gliding';
import { mgrSound } from '@/shell/sound/mgrSound';
import { CELLAR, FLAT, FLOOR, isInTheSlab, keepInside } from './HalfPipe';

/** px/s on the floor, every time. */
const SPEED = 680;
/** Pixels by which each half gives way. */
const WIDEST = 200;
/** Pixels from the soles of his feet to the ground, on the board. */
const WHEELS = 18;
/** Of the world: below these he is lost, while he skates and after the drop. */
const BOTTOM = { pipe: -384, cellar: -768 };
const SOUND = { start: 125, toTheRight: 120, toTheLeft: 121 };

/** 根本停不下来！ Nothing stops him, and there is no door. But the half-pipe comes apart at its crack. */
export class map074 extends mapBase {
  nodeFloorLeft = bind();
  nodeFloorRight = bind();
  nodeFlap = bind();

  _curSoundId = SOUND.start;
  _bGameStart = false;
  /** He has dropped through. */
  _bMoveCamera = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._role.bottomLimit = BOTTOM.pipe;
    this.nodeRole.getComponent(Leaning)!.lift = WHEELS;
    this.controls.onFirstMove(() => this.tryPlayBegin(), { onlyStarts: ['jump'] });
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2 });
  }

  tryPlayBegin(): void {
    this._bGameStart = true;
    this.disableRoleMove();
    recoverRolePhusic(this.nodeRole);
    this._role.holdPose('huabing02');
    mgrSound.play(SOUND.start);
    this.nodeFlap.runAction(tweenTo(0.15, { angle: -90 }));
    this.nodeFloorLeft.addComponent(GameDragHorizontal, { from: -WIDEST, to: 0 });
    this.nodeFloorRight.addComponent(GameDragHorizontal, { from: 0, to: WIDEST });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._bGameStart) return;
    const half = this.nodeRole.x < 0 ? this.nodeFloorLeft : this.nodeFloorRight;
    if (isInTheSlab(this.nodeRole, half)) this._squeezeThrough();
    if (this._bMoveCamera) return;
    keepInside(this.nodeRole, half);
    const inward = this.nodeRole.x < 0 ? 1 : -1;
    const way = Math.sign(this._role.velocity.x) || inward;
    if (way === inward) this._turn(inward);
    // Outwards, too: he may have bumped against the far edge of the gap.
    if (this._isOnTheFlat(half)) this._role.setSpeed({ x: way * SPEED, y: 0 });
  }

  private _squeezeThrough(): void {
    for (const half of [this.nodeFloorLeft, this.nodeFloorRight]) {
      half.getComponent(PolygonCollider)!.enabled = false;
    }
    this.nodeRole.x = 0;
    this._role.setSpeed({ x: 0, y: Math.min(0, this._role.velocity.y) });
  }

  private _turn(facing: 1 | -1): void {
    turnTo(this.nodeRole, facing);
    const soundId = facing > 0 ? SOUND.toTheRight : SOUND.toTheLeft;
    const bFirstRun = facing > 0 && this._curSoundId === SOUND.start;
    if (bFirstRun || soundId === this._curSoundId) return;
    this._curSoundId = soundId;
    mgrSound.play(soundId);
  }

  private _isOnTheFlat(half: Node): boolean {
    const { x, y } = this.nodeRole;
    const fromTheCrack = Math.abs(x) - Math.abs(half.x);
    return Math.abs(y - FLOOR) < 2 && fromTheCrack >= 0 && fromTheCrack < FLAT;
  }

  /** He is under the floor. */
  onMsgGameMap2(): void {
    this._bMoveCamera = true;
    const { _role: hero } = this;
    const { x, y } = hero.velocity;
    const leaning = this.nodeRole.getComponent(Leaning)!;
    leaning.bFollowsSlope = false;
    leaning.goal = 0;
    for (const half of [this.nodeFloorLeft, this.nodeFloorRight]) {
      Tools.unregisterTouchHandler(half);
    }
    hero.bottomLimit = BOTTOM.cellar;
    hero.weight = 1;
    hero.setSpeed({ x: x / 5, y });
    hero.holdPose('huabing03');
    this.getCameraNode().runAction(tweenTo(0.3, { y: CELLAR }));
  }
}
