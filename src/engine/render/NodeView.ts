import { Container, type Matrix } from 'pixi.js';
import { Graphics } from '../draw/Graphics';
import { Mask } from '../draw/Mask';
import type { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import { fillGroup } from './fillGroup';
import { MaskView } from './MaskView';
import { isPictured, makePicture, type Pictured } from './makePicture';
import type { Picture } from './Picture';
import { SkeletonPicture } from './SkeletonPicture';
import type { Stage } from './Stage';

const RADIANS = Math.PI / 180;

export const viewOf = (node: Node | null | undefined) =>
  (node?._display ?? null) as NodeView | null;

/**
 * A node's place on the screen. A node with one picture and no children is that picture and nothing more;
 * any other is a group that holds its pictures and its children in drawing order.
 */
export class NodeView {
  /** What stands in the parent's group. */
  object: Container;
  private readonly _pictures: Picture[] = [];
  private _group: Container | null = null;
  private _mask: MaskView | null = null;
  private _scale = 1;
  /** It has been skewed at some time; most nodes never are, and don't pay for it. */
  private _skewed = false;
  /** A camera says where this node is drawn. */
  private _steered = false;

  constructor(
    readonly node: Node,
    private readonly _stage: Stage,
  ) {
    node._display = this;
    node._changes = 0;
    this.object = this._group = new Container();
    this._refreshMask();
    this._remakePictures();
    this.arrange();
    this.place();
    this.relook();
  }

  // --- what a change calls for

  /** Brings pictures and mask in line with the node's components. */
  refresh(): void {
    const maskChanged = this._refreshMask();
    if (!this._refreshPictures()) this._remakePictures();
    else if (!maskChanged) return;
    this.arrange();
  }

  place(): void {
    if (this._steered) return;
    const { node, object } = this;
    const lone = this._lone;
    if (node.scaleX !== this._scale) this._stage.rescaled();
    this._scale = node.scaleX;
    object.position.set(node.x, -node.y);
    object.rotation = -(node.angle + node.lean) * RADIANS;
    this._skewed ||= node.skewX !== 0 || node.skewY !== 0;
    if (this._skewed) object.skew.set(-node.skewX * RADIANS, -node.skewY * RADIANS);
    if (lone) object.scale.set(node.scaleX * lone.stretchX, node.scaleY * lone.stretchY);
    else object.scale.set(node.scaleX, node.scaleY);
  }

  relook(): void {
    this.object.visible = this.node.active;
    this.object.alpha = this.node.opacity / 255;
    for (const picture of this._pictures) picture.recolor();
  }

  /** Puts children and pictures in drawing order, or leaves a lone picture by itself. */
  arrange(): void {
    const list = this._inOrder();
    const alone = this._pictures.length === 1 && list.length === 1 && !this._mask && !this._steered;
    const object = alone ? this._pictures[0]!.object : (this._group ??= new Container());
    if (object !== this.object) this._become(object);
    if (alone) return;
    if (this._mask) list.push(this._mask.object);
    fillGroup(object, list);
    this._mask?.cover(object);
    this._fitPictures();
  }

  sharpen(): void {
    for (const picture of this._pictures) picture.sharpen();
    for (const child of this.node.children) viewOf(child)?.sharpen();
  }

  /** Draws the node where a matrix says instead of where it stands. */
  steer(matrix: Matrix): void {
    if (!this._steered) {
      this._steered = true;
      this.arrange();
    }
    this.object.setFromMatrix(matrix);
  }

  release(): void {
    this._steered = false;
    this.arrange();
    this.place();
  }

  /** Lets go of this node and of all below it; they are made anew when they come back. */
  destroy(): void {
    for (const child of this.node.children) viewOf(child)?.destroy();
    for (const picture of this._pictures) picture.destroy();
    this._mask?.destroy();
    this._group?.destroy();
    this.node._display = null;
  }

  // --- pictures

  /** The picture that stands for the whole node. */
  private get _lone(): Picture | null {
    const first = this._pictures[0];
    return first && first.object === this.object ? first : null;
  }

  /** False when a component has come or gone, or needs another kind of picture. */
  private _refreshPictures(): boolean {
    let count = 0;
    for (const component of this.node.components) {
      if (!this._isDrawn(component)) continue;
      const picture = this._pictures[count++];
      if (picture?.component !== component || !picture.refresh()) return false;
    }
    return count === this._pictures.length;
  }

  private _remakePictures(): void {
    if (this._lone) this._become((this._group ??= new Container()));
    for (const picture of this._pictures.splice(0)) picture.destroy();
    for (const component of this.node.components) {
      if (!this._isDrawn(component)) continue;
      this._pictures.push(makePicture(component, this._stage, this._fitPictures));
    }
  }

  /** The drawing that shapes a mask isn't seen itself. */
  private _isDrawn(component: Component): component is Pictured {
    if (!component.enabled || !isPictured(component)) return false;
    return !(component instanceof Graphics && this.node.getComponent(Mask)?.type === 'graphics');
  }

  private readonly _fitPictures = () => {
    if (this._lone) this.place();
    else
      for (const { object, stretchX, stretchY } of this._pictures)
        object.scale.set(stretchX, stretchY);
  };

  // --- mask

  /** True when the mask has come, gone or changed its kind. */
  private _refreshMask(): boolean {
    const found = this.node.getComponent(Mask);
    const mask = found?.enabled ? found : null;
    const old = this._mask;
    if ((old?.component ?? null) === mask && old?.type === mask?.type) {
      old?.refresh();
      return false;
    }
    if (this._group) this._group.mask = null;
    old?.destroy();
    this._mask = mask && new MaskView(mask, this._stage);
    return true;
  }

  // --- order

  private _inOrder(): Container[] {
    const behind: NodeView[] = [];
    const before: NodeView[] = [];
    const riders: NodeView[] = [];
    const skeleton = this._pictures.find((picture) => picture instanceof SkeletonPicture);
    for (const child of this.node.children) {
      const view = viewOf(child) ?? (child.active ? new NodeView(child, this._stage) : null);
      if (!view) continue;
      if (child.zIndex < 0) behind.push(view);
      else if (skeleton && skeleton.component._boneOf(child) >= 0) riders.push(view);
      else before.push(view);
    }
    skeleton?.carry(riders);
    return [
      ...behind.sort(byOrder).map(objectOf),
      ...this._pictures.map(objectOf),
      ...before.sort(byOrder).map(objectOf),
    ];
  }

  /** Another object takes this node's place in its parent's group. */
  private _become(object: Container): void {
    const old = this.object;
    const parent = old.parent;
    const index = parent?.children.indexOf(old) ?? -1;
    old.removeFromParent();
    old.position.set(0, 0);
    old.rotation = 0;
    if (this._skewed) old.skew.set(0, 0);
    old.alpha = 1;
    old.visible = true;
    this.object = object;
    parent?.addChildAt(object, index);
    this.place();
    this.relook();
  }
}

const byOrder = (a: NodeView, b: NodeView) => a.node.zIndex - b.node.zIndex;
const objectOf = ({ object }: { object: Container }) => object;
