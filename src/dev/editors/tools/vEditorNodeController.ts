/*
 * Lets a developer edit a node by number boxes, a drag handle and anchor buttons. Each of these
 * inputs ends in `_edit`, which changes the target, then has `onValueChanged` read the values back
 * into the boxes and tell the context. `BOXES` ties each box to a property and serves both
 * building and filling. Apart from that, `update` redraws the target's outline on each frame, so
 * it also follows changes made elsewhere.
 */
import { Graphics, Label, Node, Widget } from '@/engine';
import { bind, type EventTouchEx, ScleableButton, ViewBase } from '@/framework';
import { addInputBox } from './vEditorInputBox';

export interface NodeControllerContext {
  target?: Node;
  /** After every change of the target. */
  onValueChanged?: (target: Node) => void;
}

/** By the end of their holders' names: title, step, and what they set. */
const BOXES = [
  ['X', 'posX', 1, 'x'],
  ['Y', 'posY', 1, 'y'],
  ['ScaleX', 'sx', 0.1, 'scaleX'],
  ['ScaleY', 'sy', 0.1, 'scaleY'],
  ['Rot', 'rot', 1, 'angle'],
  ['Order', 'order', 1, 'zIndex'],
  ['SkewX', 'skewX', 1, 'skewX'],
  ['SkewY', 'skewY', 1, 'skewY'],
  ['Apx', 'apx', 0.1, 'anchorX'],
  ['Apy', 'apy', 0.1, 'anchorY'],
] as const;

/**
 * The fourth entries of `BOXES` as a union, so that a box can name just a property listed there.
 */
type Property = (typeof BOXES)[number][3];

const OUTLINE = { r: 255, g: 0, b: 0, a: 191 };
const ANCHOR_RADIUS = 6;

/** A panel at the right edge of its parent that moves, turns, sizes and skews another node. */
export class vEditorNodeController extends ViewBase<NodeControllerContext> {
  nodeInputBoxX = bind();
  nodeInputBoxY = bind();
  nodeInputBoxScaleX = bind();
  nodeInputBoxScaleY = bind();
  nodeInputBoxRot = bind();
  nodeInputBoxOrder = bind();
  nodeInputBoxSkewX = bind();
  nodeInputBoxSkewY = bind();
  nodeInputBoxApx = bind();
  nodeInputBoxApy = bind();
  /**
   * The anchor buttons give fractions of the target's size, y counting upwards: (0, 1) is the
   * upper left corner.
   */
  buttonAnchorLeftTop = this._bindAnchor(0, 1);
  buttonAnchorTop = this._bindAnchor(0.5, 1);
  buttonAnchorRightTop = this._bindAnchor(1, 1);
  buttonAnchorLeft = this._bindAnchor(0, 0.5);
  buttonAnchorCenter = this._bindAnchor(0.5, 0.5);
  buttonAnchorRight = this._bindAnchor(1, 0.5);
  buttonAnchorLeftBottom = this._bindAnchor(0, 0);
  buttonAnchorBottom = this._bindAnchor(0.5, 0);
  buttonAnchorRightBottom = this._bindAnchor(1, 0);
  buttonEqualScale = bind(ScleableButton, this.onTouchButtonEqualScale);
  labelPos = bind(Node, this.onTouchLabelPos);
  nodePosDrag = bind(Node, this.onTouchPosDrag);
  nodeGraphics = bind();

  /**
   * Starts false to agree with the caption that the prefab gives the button.
   */
  bEqualScale = false;
  /**
   * The context's target is read once, here; another one comes in through `fillTarget`.
   */
  target = this.context.target ?? null;

  override _getResourceName(): string {
    return 'node/vEditorNodeController';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.setContentSize(this.nodeResource.width, this.nodeResource.height);
    this.addComponent(Widget, { right: 10, verticalCenter: 0 });
    this.nodeGraphics.addComponent(Graphics, { strokeColor: OUTLINE, lineWidth: 2 });
    // The boxes have to exist before they are filled, for `fillTarget` silently passes over a
    // holder without an `inputBox`.
    this.buildUi();
    this.fillTarget();
  }

  override update(): void {
    if (this.isResourceLoaded()) this._drawOutline();
  }

  buildUi(): void {
    for (const [box, title, interval, property] of BOXES) {
      const onValueChanged = (value: number) => this._set(property, value);
      addInputBox(this[`nodeInputBox${box}`], { title, interval, onValueChanged });
    }
  }

  /** Shows the values of the target, or takes another one. */
  fillTarget(target = this.target): void {
    // Kept even while the resource is still loading, because `onResourceLoaded` then fills the
    // boxes from it.
    this.target = target;
    if (!target || !this.isResourceLoaded()) return;
    for (const [box, , , property] of BOXES) {
      this[`nodeInputBox${box}`].inputBox?.setValue(target[property]);
    }
  }

  onValueChanged(): void {
    this.fillTarget();
    if (this.target) this.context.onValueChanged?.(this.target);
  }

  /** A tap takes the target back to its parent's origin. */
  onTouchLabelPos(event: EventTouchEx): void {
    if (event.isClick()) this._edit((target) => target.setPosition(0, 0));
  }

  onTouchPosDrag(event: EventTouchEx): void {
    if (event.name !== 'moved') return;
    this._edit((target) => {
      // A position counts in the parent's space, so the finger's way is measured there too; a
      // turned or scaled parent would otherwise lead the target astray. A target without a parent
      // falls back to the panel's space.
      const { x, y } = event.getDeltaIn(target.parent ?? this);
      target.setPosition(target.x + x, target.y + y);
    });
  }

  onTouchButtonEqualScale(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.bEqualScale = !this.bEqualScale;
    const caption = this.buttonEqualScale.node.getComponentInChildren(Label)!;
    caption.text = this.bEqualScale ? '等比缩放' : '非等比缩放';
  }

  private _bindAnchor(x: number, y: number): ScleableButton {
    return bind(ScleableButton, (event) => {
      if (event.isClick()) this._edit((target) => target.setAnchorPoint(x, y));
    });
  }

  private _set(property: Property, value: number): void {
    // With equal scaling on, 1.5 typed into either scale box goes to `scale`, and both boxes then
    // show what the target reports.
    const bBothScales = this.bEqualScale && property.startsWith('scale');
    this._edit((target) => (target[bBothScales ? 'scale' : property] = value));
  }

  private _edit(change: (target: Node) => void): void {
    // Without a target, or after it was destroyed, input changes nothing and the context hears
    // nothing.
    if (!this.target?.isValid) return;
    change(this.target);
    this.onValueChanged();
  }

  /** The target's rectangle, and a ring at its anchor. */
  private _drawOutline(): void {
    const { target, nodeGraphics } = this;
    const pen = nodeGraphics.getComponent(Graphics)!;
    pen.clear();
    if (!target?.isValid) return;
    const { width, height, anchorX, anchorY } = target;
    // Turns a fraction of the target's size into a place in the pen's space. With width 100 and
    // anchorX 0.5, u = 0 gives -50 and u = 1 gives 50. The way through world space lets the
    // outline follow turns, scales and skews of the target and its parents.
    const at = (u: number, v: number): [number, number] => {
      const own = { x: (u - anchorX) * width, y: (v - anchorY) * height };
      const { x, y } = nodeGraphics.convertToNodeSpaceAR(target.convertToWorldSpaceAR(own));
      return [x, y];
    };
    pen.moveTo(...at(0, 0));
    for (const corner of [at(1, 0), at(1, 1), at(0, 1)]) pen.lineTo(...corner);
    pen.close();
    // The radius is in the pen's own units, so the ring keeps its size when the target is scaled.
    pen.circle(...at(anchorX, anchorY), ANCHOR_RADIUS);
    pen.stroke();
  }
}
