import {
  delay,
  fadeIn,
  fadeOut,
  forever,
  getHost,
  moveBy,
  Node,
  NodeTouchCapture,
  put,
  Rect,
  screenBoxOf,
  seq,
  sineInOut,
  type TouchEvent,
} from '@/engine';
import { EventTouchEx, type Spine, Tools, ViewBase } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrPool } from '@/shell/effects/mgrPool';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { type GuideMaskType, type GuideRow, type GuideStep, mgrGuide } from './mgrGuide';
import { placeTip } from './placeTip';
import { vGuideArrow } from './vGuideArrow';
import { vGuideMask } from './vGuideMask';
import { vGuideTip } from './vGuideTip';

/** Way and time of the slide arrow. */
const SLIDE = 160;
const SLIDE_TIME = 0.8;
/** Pixels that a finger needs at least. */
const FINGER = 24;

/** One step of a tutorial on the screen: a cover with a hole, a hint at the target, and a tip. */
export class vGuideView extends ViewBase<GuideStep> {
  mask: vGuideMask | null = null;
  tip: vGuideTip | null = null;
  arrow: vGuideArrow | null = null;
  /** Holds the tapping hand. */
  nodeSpine: Node | null = null;
  spineClick: Spine | null = null;
  /** Went as it should. */
  bHide = false;

  private _target: Node | null = null;
  /** Everything that is seen. Gone while the target is. */
  private readonly _parts = this.addChild(new Node('parts'));
  /** Follows the target's middle. */
  private readonly _hint = this._parts.addChild(new Node('hint'), 1);

  private get _row(): GuideRow | null {
    const { guideId, step } = this.context;
    return mgrCfg.get_from_guide_db(guideId, step);
  }

  show(): void {
    const row = this._row;
    if (!row) return;
    this.buildUi();
    this.mask?.fadeIn();
    this._target = mgrGuide.getGuideNode(row.nodeNames[0]);
    this._target?.on(NodeTouchCapture.end, this._reportTap, this);
    if (row.soundId) mgrSound.play(row.soundId);
    if (row.maskSoundId) mgrSound.play(row.maskSoundId);
    this._follow();
  }

  hideAndRemove(): void {
    this.bHide = true;
    this.destroy();
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._target && !this._target.isValid)
      mgrGuide.onGuideNodeUnregister(this._row!.nodeNames[0]);
    else this._follow();
  }

  override onDestroy(): void {
    super.onDestroy();
    this._target?.off(NodeTouchCapture.end, this._reportTap, this);
    if (this.spineClick) mgrPool.put(this.spineClick);
    if (this.bHide) return;
    const { log } = getHost();
    log('warn', 'vGuideView.onCleanup 引导异常退出，并没有调用过hideAndRemove函数');
    log('warn', '  尝试取消引导');
    mgrGuide.cancelGuide();
  }

  buildUi(): void {
    const row = this._row;
    if (!row) return;
    for (const old of [this.mask, this.tip, this.arrow]) old?.destroy();
    this.mask = this._parts.addChild(new vGuideMask());
    this.mask.setMaskType(row.maskType as GuideMaskType);
    this.tip = row.tipContent ? this._parts.addChild(new vGuideTip({ ...this.context }), 2) : null;
    if (row.arrowType === 'click') this._showHand(row);
    if (row.arrowType === 'slide') this._showArrow(row);
  }

  private _showHand({ bFlipArrow, arrowRotate }: GuideRow): void {
    this.nodeSpine = this._hint.addChild(new Node('nodeSpine'));
    this.nodeSpine.scaleX = bFlipArrow ? -1 : 1;
    this.nodeSpine.angle = -arrowRotate;
    this.spineClick = mgrPool.get('spine', 'ui_guide_click');
    if (!this.spineClick) return;
    this.nodeSpine.addChild(this.spineClick);
    this.spineClick.play('mov_1');
  }

  private _showArrow({ bFlipArrow }: GuideRow): void {
    const way = bFlipArrow ? -SLIDE : SLIDE;
    this.arrow = this._hint.addChild(new vGuideArrow());
    this.arrow.scaleX = Math.sign(way);
    const slide = [
      put({ x: -way / 2, opacity: 0 }),
      fadeIn(0.15),
      moveBy(SLIDE_TIME, way, 0).ease(sineInOut),
      fadeOut(0.15),
      delay(0.3),
    ];
    this.arrow.runAction(forever(seq(...slide)));
  }

  // --- the target

  /** The box of the step's first node in the world. */
  calcFirstNodeRect(): Rect | null {
    const row = this._row;
    const node = row && mgrGuide.getGuideNode(row.nodeNames[0]);
    return node ? Tools.calcNodeBoundingBoxToWorld(node, row.nodeExt) : null;
  }

  /** Keeps everything at the target. A player who can't reach it isn't held. */
  private _follow(): void {
    const rect = this._rectOnScreen();
    this._parts.active = !this._target || (this._target.activeInScene && isVisible(rect));
    if (!this._parts.active) return;
    this.mask?.setRect(rect);
    this._hint.position = this.convertToNodeSpaceAR(rect?.center ?? mgrDirector.center);
    if (this.tip && this._row) placeTip(this.tip, rect, this._row);
  }

  /** A target in a level is seen through the level's camera. */
  private _rectOnScreen(): Rect | null {
    const rect = this.calcFirstNodeRect();
    return rect && this._target ? screenBoxOf(this._target, rect) : rect;
  }

  /** Before the target answers the tap itself: that may take it away. */
  private _reportTap(touch: TouchEvent): void {
    if (!new EventTouchEx(touch).isClick()) return;
    this.sendMsg('MSG_GUIDE_POINT', { id: `${this._row!.nodeNames[0]}.click` });
  }
}

/** Of a size that a finger can hit, and on the screen: the target may still be popping up. */
const isVisible = (rect: Rect | null) =>
  !!rect &&
  Math.min(rect.width, rect.height) > FINGER &&
  rect.intersects(new Rect(0, 0, mgrDirector.width, mgrDirector.height));
