import {
  all,
  app,
  backOut,
  clone,
  fadeTo,
  type Label,
  type Node,
  PolylineCollider,
  RigidBody,
  ScreenTouch,
  scaleTo,
} from '@/engine';
import { bindOptional, Timer, Tools, ViewBase } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { GameHero } from '../hero/GameHero';
import { Controls } from './Controls';
import { blinkHint, hideHint, prepareHint } from './hintOverlay';
import type { LevelContext } from './LevelContext';

/** Pixels by which a level moves its camera at a time. */
const CAMERA_STEP = 30;
/** Seconds before the end from which the countdown is shown. */
const SHOWN_SECONDS = 5;

declare module '@/framework' {
  interface Messages {
    /** The card has opened over a stage that is won. */
    MSG_WIN_CELEBRATED: undefined;
  }
}

/** The pads of a scene that has some. */
interface PadScene {
  nodeTouchLeft?: Node;
  nodeTouchRight?: Node;
  nodeTouchJump?: Node;
}

/** What the card of a win shows: something, so many pixels above its place, and what is around it. */
export interface WinView {
  at: Node;
  above: number;
  width: number;
}

/**
 * Base of all levels. A level is named `map` and its number; its prefab bears the same name. The scene's pads and
 * keys call the movement hooks, as far as `controls` lets them: who overrides one calls the base for the hero to move
 * as usual.
 */
export class mapBase<Scene extends ViewBase = ViewBase> extends ViewBase<LevelContext<Scene>> {
  nodeRole = bindOptional() as Node;
  /** Shows where to draw; only in levels with lines. */
  nodeTips = bindOptional();

  /** Strokes that the player may draw, and how many he has drawn. */
  canDrawCount = 99;
  drawedCount = 0;
  /** Seconds from the first stroke to the end of the level; 0 or less for as long as it takes. */
  waitTime = 10;
  /** Strokes that the hint shows. */
  tipsCount = 0;
  /** The hero fades away when the level is won. */
  bFadeOutRole = true;
  /** A finger has come down somewhere since it began. */
  bTouched = false;
  /** There has been time for a first look, over which no bubble of the scene may lie. */
  bLookedAt = true;
  /** On the stage's clock, when somebody in it last said something. */
  spokenAt = 0;
  /** The card of its win is open. */
  bCelebrated = false;
  /** No bubble is seen but a `lastWord`. So it is on that card, until the level has its actors talk there again. */
  bHushed = false;

  /** What its prefab wants the card to show. */
  cardView: { at: Node | null; above: number; width: number } | null = null;

  /** Locks the pads and keys, lets them steer something else, and tells of the first move. */
  readonly controls: Controls = new Controls(this);

  _role: GameHero = null!;
  _labelTime: Label | null = null;
  leftTimer: Timer | null = null;

  override _getResourceName(): string {
    return `map/${this.context.__viewName}`;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    if (this.nodeTips) this.tipsCount = prepareHint(this.nodeTips);
    this._role = this.nodeRole?.getComponent(GameHero) as GameHero;
    this._labelTime = this.context.labelTime ?? null;
    if (this._labelTime) this._labelTime.node.active = false;
    this.registerListeners({ [GameMsgStrs[GameMsgIds.drawLineEnd]]: this.onMsgDrawLineEnd });
    app.events.on(ScreenTouch.start, this._onTouched, this);
  }

  override onDestroy(): void {
    app.events.off(ScreenTouch.start, this._onTouched, this);
    super.onDestroy();
  }

  private _onTouched(): void {
    this.bTouched = true;
  }

  override update(_dt: number): void {
    const { physicLineNode } = this.context;
    if (physicLineNode) this.carryAlong(physicLineNode);
  }

  /** What is drawn on stays with the camera. */
  protected carryAlong(surface: Node): void {
    surface.x = this.context.camera.x;
  }

  // --- the hero; pads may ask before he has come, and in levels without one

  leftBegin(): void {
    this._role?.leftBegin();
  }
  leftEnd(): void {
    this._role?.leftEnd();
  }
  rightBegin(): void {
    this._role?.rightBegin();
  }
  rightEnd(): void {
    this._role?.rightEnd();
  }
  jump(): void {
    this._role?.jump();
  }

  leftWatorBegin(): void {
    this._role?.leftWatorBegin();
  }
  leftWatorEnd(): void {
    this._role?.leftWatorEnd();
  }
  rightWatorBegin(): void {
    this._role?.rightWatorBegin();
  }
  rightWatorEnd(): void {
    this._role?.rightWatorEnd();
  }

  upBegin(): void {
    this._role?.upBegin();
  }
  upEnd(): void {
    this._role?.upEnd();
  }
  downBegin(): void {
    this._role?.downBegin();
  }
  downEnd(): void {
    this._role?.downEnd();
  }

  /** The hero stands, whoever walked him, and the player can't move him until `enableRoleMove`. */
  disableRoleMove(): void {
    this.controls.lock();
    this._role?.rightEnd();
    this._role?.leftEnd();
  }

  enableRoleMove(): void {
    this.controls.unlock();
  }

  /** Takes pads and keys away from the player; the scene's `registerHandle` gives them back. */
  cancelUserControl(): void {
    const { nodeTouchLeft, nodeTouchRight, nodeTouchJump } = this.context.gameSceneRef as PadScene;
    for (const pad of [nodeTouchLeft, nodeTouchRight, nodeTouchJump]) {
      Tools.unregisterTouchHandler(pad);
    }
    this.controls.releaseAll();
    this.leftEnd();
    this.rightEnd();
  }

  /** The words leave, and who went into the door comes out to dance. */
  celebrateWin(): void {
    this.bCelebrated = true;
    this.bHushed = true;
    this.sendMsg('MSG_WIN_CELEBRATED');
  }

  /** The hero, and the door through which he has gone. A level may know better where it is worth looking. */
  get winView(): WinView {
    const { at, above = 90, width = 680 } = this.cardView ?? {};
    const middle = at ?? this.nodeRole;
    return middle?.isValid ? { at: middle, above, width } : this.wholeView;
  }

  /** All but the title. */
  get wholeView(): WinView {
    return { at: this, above: -40, width: 1024 };
  }

  // --- the camera

  getCameraNode(): Node {
    return this.context.camera;
  }
  cameraLeft(): void {
    this.context.camera.x -= CAMERA_STEP;
  }
  cameraRight(): void {
    this.context.camera.x += CAMERA_STEP;
  }
  cameraUp(): void {
    this.context.camera.y += CAMERA_STEP;
  }
  cameraDown(): void {
    this.context.camera.y -= CAMERA_STEP;
  }

  // --- drawn lines

  /** The surface for the next stroke; during `onDrawEndCallback` the stroke just finished. */
  getPhysicLineNode(): Node | undefined {
    return this.context.physicLineNode;
  }

  /** A stroke is finished and about to fall. */
  onDrawEndCallback(): void {}

  /** The countdown has ended. Levels in which the hero had to hold out win here. */
  onTimeOverCallback(): void {
    this.sendMsg(GameMsgStrs[GameMsgIds.dead]);
  }

  showTips(): void {
    if (this.nodeTips) blinkHint(this.nodeTips);
  }

  onMsgDrawLineEnd(): void {
    this.onDrawEndCallback();
    this.drawedCount++;
    if (this.drawedCount < this.canDrawCount) this._offerSurface();
    if (this.nodeTips && this.drawedCount >= this.tipsCount) hideHint(this.nodeTips);
    if (!this.leftTimer && this.waitTime > 0) this._startCountdown();
  }

  private _offerSurface(): void {
    const drawn = this.context.physicLineNode;
    if (!drawn?.parent) return;
    const surface = clone(drawn);
    surface.removeComponent(PolylineCollider);
    surface.removeComponent(RigidBody);
    this.context.physicLineNode = drawn.parent.addChild(surface);
  }

  private _startCountdown(): void {
    this._showTimeLeft();
    this.leftTimer = Timer.callLoop(1, () => this._countDown(), this);
  }

  private _countDown(): void {
    this.waitTime--;
    this._showTimeLeft();
    if (this.waitTime > 0) return;
    this.stopCountdown();
    this.onTimeOverCallback();
  }

  /** Whoever has won is no longer short of time. */
  stopCountdown(): void {
    this.leftTimer?.stop();
    if (this._labelTime) this._labelTime.node.active = false;
  }

  private _showTimeLeft(): void {
    if (!this._labelTime) return;
    const { node } = this._labelTime;
    this._labelTime.text = String(this.waitTime);
    node.active = this.waitTime <= SHOWN_SECONDS;
    if (!node.active) return;
    node.stopAllActions();
    node.scale = 2;
    node.opacity = 0;
    node.runAction(all(fadeTo(0.3, 255).ease(backOut), scaleTo(0.3, 1).ease(backOut)));
  }
}
