/*
 * Shows a posed figure with one sprite for each slot, textured from sheets that the stage hands
 * out. A change of data rebuilds the sprites and joins the new sheets. After that, the step
 * registered with the stage applies the pose and copies each slot's picture, bone matrix and
 * colour to its sprite, unless the figure is out of sight or nothing has changed. Display objects
 * of nodes that follow bones are woven in between the sprites by carry.
 */
import { Container, Matrix, Sprite, Texture } from 'pixi.js';
import type { Skeleton } from '../draw/Skeleton';
import type { Node } from '../scene/Node';
import type { SlotPose } from '../skeleton';
import type { FigureSheet, SheetPart } from './FigureSheet';
import { fillGroup } from './fillGroup';
import type { Picture } from './Picture';
import { enlargement, type Stage, tintOf } from './Stage';

const RADIANS = Math.PI / 180;
/** How far a figure may reach from its node, in its own pixels. */
const REACH = 300;

interface Rider {
  readonly node: Node;
  readonly object: Container;
}

/**
 * Both matrices are shared by all figures to spare new ones for each slot. _showSlot fills them
 * anew every time, so nothing may rely on their values between calls.
 */
const place = new Matrix();
const bone = new Matrix();

/** A figure: one sprite a slot, all from the same few sheets. */
export class SkeletonPicture implements Picture {
  readonly object = new Container();
  readonly stretchX = 1;
  readonly stretchY = 1;
  /** By slot, the backmost first. */
  readonly slots: Sprite[] = [];
  private _sheets: FigureSheet[] = [];
  private _data: unknown = null;
  /**
   * Forces the slots to be copied although the pose is the same: after new data, a new colour or
   * an arrived sheet.
   */
  private _stale = true;
  private _drawn = -1;
  /** The most by which a movement has scaled the whole figure. */
  private _grown = 1;
  private readonly _stop: () => void;

  constructor(
    readonly component: Skeleton,
    private readonly _stage: Stage,
  ) {
    this._stop = _stage.animate(() => this._step());
    this.refresh();
  }

  refresh(): boolean {
    const data = this.component._pose?.data;
    if (data === this._data) return true;
    this._data = data;
    this._leaveSheets();
    // splice(0) empties the list and hands over the old sprites in one go, so the new ones start
    // again at index 0 and match the slots of the data.
    for (const slot of this.slots.splice(0)) slot.destroy();
    if (!data) return true;
    for (const _ of data.slots) this.slots.push(this.object.addChild(new Sprite(Texture.EMPTY)));
    this._sheets = data.sources.map((source) => this._stage.figureOf(source));
    for (const sheet of this._sheets) sheet.join(this._arrived);
    this.sharpen();
    this._stale = true;
    return true;
  }

  recolor(): void {
    this._stale = true;
    this._stage.touch();
  }

  sharpen(): void {
    for (const sheet of this._sheets) sheet.want(enlargement(this.component.node, this._grown));
  }

  destroy(): void {
    this._stop();
    this._leaveSheets();
    // Only the slot sprites are destroyed along with the container. Other children come from
    // riders and are left whole for their own nodes.
    for (const slot of this.slots) slot.destroy();
    this.object.destroy();
  }

  /** Puts nodes that follow a bone in front of what hangs on it; those of a bare bone in front of all. */
  carry(riders: readonly Rider[]): void {
    // With no riders and no extra children the order already holds. A surplus child means that a
    // rider has left and the group must be filled anew. Beyond this line the component must have a
    // pose.
    if (riders.length === 0 && this.object.children.length === this.slots.length) return;
    const data = this.component._pose!.data;
    const order: Container[] = [...this.slots];
    for (const { node, object } of riders) {
      const bone = this.component._boneOf(node);
      const slot = data.slots.findLastIndex((slot) => slot.bone === bone);
      // The place is looked up in order, not taken from the slot's index, because riders already
      // inserted shift the sprites behind them.
      const above = slot < 0 ? order.length : order.indexOf(this.slots[slot]!) + 1;
      order.splice(above, 0, object);
    }
    fillGroup(this.object, order);
  }

  /**
   * As an arrow function in a field it is the same function for join and leave, and it is set
   * before the constructor calls refresh.
   */
  private readonly _arrived = () => {
    this._stale = true;
  };

  private _leaveSheets(): void {
    for (const sheet of this._sheets) sheet.leave(this._arrived);
    this._sheets = [];
  }

  private _step(): void {
    const { component, object } = this;
    const pose = component._pose;
    if (!pose) return;
    const seen = this._stage.sees(component.node, REACH);
    if (object.renderable !== seen) object.renderable = seen;
    // Leaves _drawn and _stale as they are, so whatever was missed is copied in the first step
    // that sees the figure again.
    if (!seen) return;
    component._applyPose();
    if (component._poses === this._drawn && !this._stale) return;
    this._drawn = component._poses;
    this._stale = false;
    this._noteGrowth(pose.bones[0]!);
    for (let i = 0; i < pose.slots.length; i++) this._showSlot(this.slots[i]!, pose.slots[i]!);
    this._stage.touch();
  }

  private _noteGrowth({ a, b, c, d }: SlotPose['bone']): void {
    // The lengths of the matrix columns give the scale whatever the rotation: a quarter turn at
    // 1.5 has a = 0 and b = 1.5, which still yields 1.5. The value only rises, so shrinking again
    // asks for nothing.
    const scale = Math.max(Math.hypot(a, b), Math.hypot(c, d));
    if (scale <= this._grown) return;
    this._grown = scale;
    this.sharpen();
  }

  private _showSlot(sprite: Sprite, slot: SlotPose): void {
    // A slot is hidden when it has no picture, is fully transparent or its part is not in any
    // sheet yet.
    const part = slot.picture && slot.alpha > 0 ? this._partOf(slot.picture.part) : null;
    if (sprite.visible !== !!part) sprite.visible = !!part;
    if (!part || !slot.picture) return;
    const { x, y, rotation, scaleX, scaleY } = slot.picture;
    const { a, b, c, d, tx, ty } = slot.bone;
    sprite.texture = part.texture;
    // Puts the part's origin on the sprite's position: a left of -20 with a width of 80 gives an
    // anchor of 0.25.
    sprite.anchor.set(-part.left / part.width, -part.top / part.height);
    place.set(1, 0, 0, 1, 0, 0);
    // Evens out the texture's own size: a part 80 wide on a texture 160 wide is scaled by 0.5.
    place.scale(
      (scaleX * part.width) / part.texture.width,
      (scaleY * part.height) / part.texture.height,
    );
    // The order matters: scale, turn and shift place the part within its bone, and prepend then
    // applies the bone's matrix last. Angles, y, b, c and ty are negated because y points down in
    // PixiJS.
    place.rotate(-rotation * RADIANS);
    place.translate(x, -y);
    place.prepend(bone.set(a, -b, -c, d, tx, -ty));
    sprite.setFromMatrix(place);
    const { r, g, b: blue } = this.component.node.color;
    sprite.tint = tintOf({ r: r * slot.r, g: g * slot.g, b: blue * slot.b });
    sprite.alpha = slot.alpha;
  }

  private _partOf(name: string): SheetPart | undefined {
    for (const sheet of this._sheets) {
      const part = sheet.parts.get(name);
      if (part) return part;
    }
    return undefined;
  }
}
