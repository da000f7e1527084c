import {
  BlockTouches,
  fadeIn,
  fadeOut,
  NodeTouchCapture,
  type Rect,
  Sprite,
  type TouchEvent,
  Widget,
} from '@/engine';
import { bind, Const, type DialogBase, EventTouchEx, ViewBase } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { SwingCounter } from '@/shell/kit/SwingCounter';
import { mgrTip } from '@/shell/tips/mgrTip';
import { CornerTaps } from './CornerTaps';
import { GuideMaskType, mgrGuide } from './mgrGuide';

const FADE_TIME = 0.3;
/** How far the cover reaches over the design area, at least. */
const OVERLAP = 100;
/** Side of the corner that hears the secret taps. */
const CORNER = 100;
/** Secret swings of a finger, to and fro in one touch. */
const SWINGS = 40;

const DRAWING: GuideMaskType[] = [
  GuideMaskType.mask_passAll,
  GuideMaskType.mask_blockAll,
  GuideMaskType.mask_passHole,
];
const PASSING_ALL: GuideMaskType[] = [GuideMaskType.none_passAll, GuideMaskType.mask_passAll];
const PASSING_HOLE: GuideMaskType[] = [GuideMaskType.none_passHole, GuideMaskType.mask_passHole];

/** Darkens the screen around a hole and holds the touches that a step doesn't want. */
export class vGuideMask extends ViewBase {
  nodeLeftBottom = bind();
  spriteHole = bind(Sprite);
  spriteBlockLeft = bind(Sprite);
  spriteBlockRight = bind(Sprite);
  spriteBlockTop = bind(Sprite);
  spriteBlockBottom = bind(Sprite);

  maskType: GuideMaskType = GuideMaskType.none_passAll;
  /** The hole, from the lower left corner of the screen. */
  rect: Rect | null = null;
  bFadeIn = false;

  private _prompt: DialogBase | null = null;
  private readonly _cornerTaps = new CornerTaps();
  private readonly _swings = new SwingCounter();

  override _getResourceName(): string {
    return 'node/vGuideMask';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // Also what the mask lets through is heard: the cover may be tapped to go on.
    for (const phase of Object.values(NodeTouchCapture)) {
      mgrDirector.getRoot().on(phase, this._hear, this);
    }
    this.registerListeners({ MSG_VIEW_RESIZE: this.updateMask });
    this.updateMask();
    if (this.bFadeIn) this.fadeIn();
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const phase of Object.values(NodeTouchCapture)) {
      mgrDirector.getRoot().off(phase, this._hear, this);
    }
  }

  setMaskType(maskType: GuideMaskType): void {
    this.maskType = maskType;
    this.updateMask();
  }

  setRect(rect: Rect | null): void {
    const { rect: old } = this;
    const isSame = old && rect && old.containsRect(rect) && rect.containsRect(old);
    if (isSame || old === rect) return;
    this.rect = rect;
    this.updateMask();
  }

  updateMask(): void {
    if (!this.isResourceLoaded()) return;
    const { width, height } = mgrDirector;
    this.nodeResource.setContentSize(width, height);
    this.nodeLeftBottom.setContentSize(width, height);
    this.nodeLeftBottom.getComponent(Widget)!.updateAlignment();
    this._placeBlocks(width, height);
    this._placeHole();
  }

  fadeIn(): void {
    this.bFadeIn = true;
    if (!this.isResourceLoaded()) return;
    this.nodeLeftBottom.opacity = 0;
    this._fade(fadeIn(FADE_TIME));
  }

  fadeOut(): void {
    this.bFadeIn = false;
    if (this.isResourceLoaded()) this._fade(fadeOut(FADE_TIME));
  }

  private _fade(action: ReturnType<typeof fadeIn>): void {
    this.nodeLeftBottom.stopAllActions();
    this.nodeLeftBottom.runAction(action);
  }

  private get _blocks(): Sprite[] {
    const { spriteBlockLeft, spriteBlockRight, spriteBlockTop, spriteBlockBottom } = this;
    return [spriteBlockLeft, spriteBlockRight, spriteBlockTop, spriteBlockBottom];
  }

  private _placeBlocks(width: number, height: number): void {
    const { fullWidth, fullHeight } = mgrDirector;
    const far = -Math.max(OVERLAP, (fullWidth - width) / 2, (fullHeight - height) / 2);
    const { rect } = this;
    const [first, second, third, fourth] = this._blocks;
    if (!rect) {
      align(first, far, far, far, far);
    } else {
      const [left, right] = [rect.x, width - rect.xMax];
      align(first, far, width - rect.x, far, far);
      align(second, rect.xMax, far, far, far);
      align(third, left, right, far, rect.yMax);
      align(fourth, left, right, height - rect.y, far);
    }
    for (const block of this._blocks) {
      this._use(block, !!rect || block === first, !this._passes(PASSING_ALL));
    }
  }

  private _placeHole(): void {
    const { spriteHole, rect } = this;
    this._use(spriteHole, !!rect, !this._passes(PASSING_ALL) && !this._passes(PASSING_HOLE));
    if (!rect) return;
    spriteHole.node.setPosition(rect.x, rect.y);
    spriteHole.node.setContentSize(rect.width, rect.height);
  }

  /** A piece may hold touches without being seen. */
  private _use(piece: Sprite, isThere: boolean, holds: boolean): void {
    piece.node.active = isThere;
    piece.enabled = DRAWING.includes(this.maskType);
    piece.node.getComponent(BlockTouches)!.enabled = holds;
  }

  private _passes(types: readonly GuideMaskType[]): boolean {
    return types.includes(this.maskType);
  }

  // --- taps

  private _hear(touch: TouchEvent): void {
    this.onTouchMask(new EventTouchEx(touch));
  }

  /** A tap into the hole is meant for what lies there. */
  onTouchMask(event: EventTouchEx): void {
    if (!this.activeInScene || this._prompt?.isValid || this._isForTarget(event)) return;
    this.onTouchNodeBg(event);
    if (!event.isClick()) return;
    const { x, y } = event.getLocation();
    if (x < CORNER && y > mgrDirector.height - CORNER) this._onClickMaskLeftTop();
    this.sendMsg('MSG_GUIDE_POINT', { id: 'vGuideMask.click' });
  }

  private _isForTarget(event: EventTouchEx): boolean {
    const opens = this._passes(PASSING_ALL) || this._passes(PASSING_HOLE);
    return opens && !!this.rect?.contains(event.getStartLocation());
  }

  // --- two ways out, for those who know them

  onTouchNodeBg(event: EventTouchEx): void {
    const bSwung = this._swings.onTouch(event);
    if (bSwung && this._swings.count === SWINGS) mgrGuide._debugCancelDebug();
  }

  _onClickMaskLeftTop(): void {
    if (!this._cornerTaps.count()) return;
    const skip = () => mgrGuide._debugCancelDebug();
    this._prompt = mgrTip.alertCloseablePrompt('提示', '是否跳过新手引导？', '取消', '跳过', skip);
    // Over this mask, wherever that lies.
    const layer = mgrGuide.guideView?.parent;
    layer?.addChild(this._prompt, Const.GLOBAL_ORDER_DIALOG + 1);
  }
}

function align(block: Sprite, left: number, right: number, top: number, bottom: number): void {
  const widget = block.node.getComponent(Widget)!;
  Object.assign(widget, { left, right, top, bottom });
  widget.updateAlignment();
}
