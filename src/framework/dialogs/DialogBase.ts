import {
  Animation,
  artIn,
  assets,
  backIn,
  backOut,
  call,
  delay,
  fadeTo,
  getHost,
  Node,
  type PrefabElement,
  scaleTo,
  seq,
  whenDrawn,
} from '@/engine';
import { Const } from '../Const';
import { LayerColor } from '../nodes/LayerColor';
import { services } from '../services';
import type { EventTouchEx } from '../touch/EventTouchEx';
import { registerTouchHandler } from '../touch/touchHandlers';
import { ViewBase } from '../views/ViewBase';

declare module '../messages/Messages' {
  interface Messages {
    /** A dialog begins to load. */
    MSG_DIALOG_ONLOAD: {
      viewName: string;
      dialog: DialogBase;
      customUuid: number;
      zIndex: number;
      bDisableInt: boolean;
    };
    /** A dialog has closed. One that went with its scene doesn't say so. */
    MSG_DIALOG_CLOSE: { viewName: string; customUuid: number };
  }
}

const OPEN_TIME = 0.3;
const CLOSE_TIME = 0.2;
const OPEN_CLIP = '2d/animation/defaultDialogOpen';
const CLOSE_CLIP = '2d/animation/defaultDialogClose';

/** A clip starts a frame late, past the picture in which the dialog is hardly there. */
const FIRST_PICTURE = 1 / 60;

/** Made and not yet gone. */
const existing = new Set<DialogBase>();
/** Loaded and not yet gone. */
const open = new Set<DialogBase>();

/** A view over the scene, behind a shadow that dims the screen and keeps touches from it. */
export class DialogBase<Context extends object = object> extends ViewBase<Context> {
  static readonly ACTION_TAG_OPEN = 1;
  static readonly ACTION_TAG_CLOSE = 2;

  readonly DEFAULT_SHADOW_OPACITY = 123;
  readonly _viewName: string;
  bClosing = false;
  bOpenCompleted = false;
  layerShadow: LayerColor | null = null;

  // --- all dialogs

  /** Names of which a dialog exists. */
  static get CUR_VIEWS(): Record<string, true> {
    const names = [...existing].map((dialog) => dialog._viewName).filter(Boolean);
    return Object.fromEntries(names.map((name) => [name, true]));
  }

  static get GLOBAL_DIALOG_COUNT(): number {
    return open.size;
  }

  /** How many dialogs of each name are open. */
  static get GOLBAL_DIALOG_NAME_DICT(): Record<string, number> {
    const counts: Record<string, number> = {};
    for (const { _viewName: name } of open) if (name) counts[name] = (counts[name] ?? 0) + 1;
    return counts;
  }

  /** Levels stop their own clocks while it holds. */
  static hasDialogExists(): boolean {
    return open.size > 0;
  }

  static isDialogExist(): boolean {
    for (const dialog of existing) if (dialog._viewName) return true;
    return false;
  }

  static clearViews(): void {
    existing.clear();
  }

  // --- one dialog

  constructor(context?: ViewBase<Context>['context']) {
    super(context);
    this._viewName = this.context.__viewName ?? '';
    existing.add(this);
  }

  override onLoad(): void {
    // Announced first: with its prefab at hand the dialog is bound, and may even close, within the base's call.
    open.add(this);
    if (this._viewName) getHost().log('log', `----dialog open name=${this._viewName}`);
    this.sendMsg('MSG_DIALOG_ONLOAD', {
      viewName: this.getDialogName(),
      dialog: this,
      customUuid: this.getNodeCustomUuid(),
      zIndex: this._getOrder(),
      bDisableInt: this.context.bDisableInt ?? false,
    });
    this.registerListeners({ MSG_VIEW_RESIZE: this._fitShadow });
    super.onLoad();
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.opacity = 255;
    if (this.context.bImmediately) {
      if (this.layerShadow) this.layerShadow.opacity = this.getShadowOpacity();
      this._onOpenDialogCompleted();
      return;
    }
    this._fadeShadow(this.getShadowOpacity(), OPEN_TIME, DialogBase.ACTION_TAG_OPEN);
    if (this.bClosing) return;
    this.playOpenDialogSound();
    if (!this._playClip(OPEN_CLIP, OPEN_TIME)) this._grow();
    this._later(OPEN_TIME, DialogBase.ACTION_TAG_OPEN, () => this._onOpenDialogCompleted());
  }

  override onDestroy(): void {
    super.onDestroy();
    existing.delete(this);
    open.delete(this);
  }

  override isFullscreenView(): boolean {
    return this._isFullscreenDialog();
  }

  getDialogName(): string {
    return this._viewName;
  }

  /** Shows the dialog. Whoever makes one calls this once. */
  openDialog(_flag?: boolean): void {
    if (this.isShadowEnabled()) this._addShadow();
    services.getUIRoot().addChild(this, this._getOrder());
  }

  /** @param bImmediately without the closing animation */
  closeDialog(bImmediately = false): void {
    if (this.bClosing) return;
    this.bClosing = true;
    this.stopActionByTag(DialogBase.ACTION_TAG_OPEN);
    if (bImmediately || this.context.bImmediately || !this.isResourceLoaded()) {
      this._finishClosing();
      return;
    }
    this._blockTouches();
    this._fadeShadow(0, CLOSE_TIME, DialogBase.ACTION_TAG_CLOSE);
    if (!this._playClip(CLOSE_CLIP, CLOSE_TIME)) this._shrink();
    this._later(CLOSE_TIME, DialogBase.ACTION_TAG_CLOSE, () => this._finishClosing());
  }

  /** For the button that closes the dialog: `buttonClose = bind(ScleableButton, this.onTouchButtonClose)`. */
  onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) this.closeDialog();
  }

  // --- what dialogs may say about themselves

  /** The opening animation is over. */
  onOpenDialogCompleted(): void {}

  isShadowEnabled(): boolean {
    return true;
  }

  getShadowOpacity(): number {
    return this.DEFAULT_SHADOW_OPACITY;
  }

  isClickShadowClose(): boolean {
    return false;
  }

  /** The stage behind it rests, for the player can't play. */
  stopsStage(): boolean {
    return true;
  }

  playOpenDialogSound(): void {}

  _isFullscreenDialog(): boolean {
    return false;
  }

  // --- opening and closing

  _onOpenDialogCompleted(): void {
    this.bOpenCompleted = true;
    this.onOpenDialogCompleted();
  }

  /** Nothing hides a card whose pictures come one after another. */
  protected override _beforeShown(prefab: PrefabElement, show: () => void): void {
    whenDrawn(artIn(prefab), show);
  }

  /** Nobody can use an empty dialog, and nobody could close it. */
  override _onLoadingFailed(error: unknown): void {
    super._onLoadingFailed(error);
    this.closeDialog(true);
  }

  /** The dialog is gone before anyone hears of it, so that a hearer may open it again. */
  private _finishClosing(): void {
    this.destroy();
    this.sendMsg('MSG_DIALOG_CLOSE', {
      viewName: this.getDialogName(),
      customUuid: this.getNodeCustomUuid(),
    });
    this.context.fOnDialogClose?.();
  }

  private _getOrder(): number {
    return this.context.globalDialogzIndex ?? Const.GLOBAL_ORDER_DIALOG;
  }

  /** Blocks touches from the start; it is seen once the prefab is there. */
  private _addShadow(): void {
    this.layerShadow = this.addChild(new LayerColor({ r: 0, g: 0, b: 0 }));
    this.layerShadow.opacity = 0;
    this._fitShadow();
    registerTouchHandler(this.layerShadow, (event) => {
      if (event.isClick() && this.isClickShadowClose()) this.closeDialog();
    });
  }

  /** A quick second tap must not press the buttons of a dialog that is closing. */
  private _blockTouches(): void {
    const cover = this.addChild(new Node('cover'), 1);
    cover.setContentSize(services.screen.fullWidth, services.screen.fullHeight);
    registerTouchHandler(cover, () => {});
  }

  private _fitShadow(): void {
    const { fullWidth, fullHeight } = services.screen;
    this.layerShadow?.setContentSize(fullWidth, fullHeight);
  }

  private _fadeShadow(opacity: number, seconds: number, tag: number): void {
    this.layerShadow?.stopActionByTag(DialogBase.ACTION_TAG_OPEN);
    this.layerShadow?.runAction(fadeTo(seconds, opacity).withTag(tag));
  }

  /** False when the clip has not been loaded. */
  private _playClip(path: string, seconds: number): boolean {
    const root = this.nodeResource;
    const animation = root.getComponent(Animation) ?? root.addComponent(Animation);
    const clip = animation.getClip(path) ?? assets.peek(path, 'clip');
    if (!clip) return false;
    animation.addClip(clip);
    const state = animation.play(clip.name, FIRST_PICTURE)!;
    state.speed = state.duration / seconds;
    return true;
  }

  private _grow(): void {
    this.nodeResource.scale = 0.5;
    const grow = scaleTo(OPEN_TIME, 1).ease(backOut);
    this.nodeResource.runAction(grow.withTag(DialogBase.ACTION_TAG_OPEN));
  }

  private _shrink(): void {
    this.nodeResource.stopActionByTag(DialogBase.ACTION_TAG_OPEN);
    const shrink = scaleTo(CLOSE_TIME, 0).ease(backIn);
    this.nodeResource.runAction(shrink.withTag(DialogBase.ACTION_TAG_CLOSE));
  }

  private _later(seconds: number, tag: number, callback: () => void): void {
    this.runAction(seq(delay(seconds), call(callback)).withTag(tag));
  }
}
