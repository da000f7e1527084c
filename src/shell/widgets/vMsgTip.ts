import {
  all,
  type Color,
  delay,
  destroySelf,
  easeIn,
  easeOut,
  fadeIn,
  fadeOut,
  Label,
  moveTo,
  seq,
  type Vec2,
} from '@/engine';
import { bind, services, ViewBase } from '@/framework';
import { getTipRootNode } from '../frame/tipRoots';

interface MsgTipContext {
  text?: string;
  textColor?: Color | null;
  outlineColor?: Color | null;
}

/** How much wider the plate is than its text. */
const MARGIN = 200;
const OUTLINE = 3;

/** A short text that rises and fades. */
export class vMsgTip extends ViewBase<MsgTipContext> {
  labelContent = bind(Label);
  nodeBg = bind();

  override _getResourceName(): string {
    return 'node/vMsgTip';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._show();
  }

  override update(): void {
    if (this.isResourceLoaded()) this._fitPlate();
  }

  setText(text: string): void {
    this.context.text = text;
    if (this.isResourceLoaded()) this._show();
  }

  setColorEx(textColor: Color | null, outlineColor?: Color | null): void {
    Object.assign(this.context, { textColor, outlineColor });
    if (this.isResourceLoaded()) this._show();
  }

  /** Rises from a point of the world, the middle of the screen unless said otherwise. */
  play(start?: Vec2 | null, rise?: number): void {
    const root = getTipRootNode();
    if (this.parent !== root) root.addChild(this);
    const { width, height } = services.screen;
    const from = start ?? { x: width / 2, y: height / 2 };
    const to = root.convertToNodeSpaceAR({ x: from.x, y: from.y + (rise || 80) });
    this.stopAllActions();
    this.position = root.convertToNodeSpaceAR(from);
    this.opacity = 0;
    const fade = seq(fadeIn(0.15).ease(easeIn(2)), delay(1.35), fadeOut(0.3), destroySelf());
    this.runAction(all(moveTo(1.8, to.x, to.y).ease(easeOut(1.2)), fade));
  }

  private _show(): void {
    const { text = '', textColor, outlineColor } = this.context;
    this.labelContent.text = text;
    if (textColor) {
      this.labelContent.node.color = textColor;
      this.labelContent.outlineWidth = outlineColor ? OUTLINE : 0;
      if (outlineColor) this.labelContent.outlineColor = outlineColor;
    }
    this._fitPlate();
  }

  private _fitPlate(): void {
    this.nodeBg.width = this.labelContent.node.width + MARGIN;
  }
}
