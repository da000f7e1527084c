import { Affine } from '../scene/geometry';
import { type AnimationData, BONE_FIELDS, SLOT_FIELDS } from './AnimationData';
import type { Picture, SkeletonData } from './SkeletonData';

const RADIANS = Math.PI / 180;

export interface BoneTransform {
  x: number;
  y: number;
  /** Degrees counter-clockwise. */
  rotation: number;
  scaleX: number;
  scaleY: number;
}

/** What one slot shows at the moment. */
export class SlotPose {
  /** Name of the picture, null for none. */
  attachment: string | null = null;
  /** The picture's part and its place on the bone; null for none. */
  picture: Picture | null = null;
  /** 0 to 1 each. */
  r = 1;
  g = 1;
  b = 1;
  alpha = 1;

  constructor(readonly bone: Affine) {}
}

/** Where the bones of one figure are at the moment, and what its slots show. */
export class SkeletonPose {
  /** Slots in drawing order, the backmost first. */
  readonly slots: readonly SlotPose[];
  /** By index of the bone; in the skeleton's own space, y up. */
  readonly bones: readonly Affine[];
  /** Differences from the rest pose: the fields of all bones, then those of all slots. */
  readonly offsets: Float64Array;
  /** How tall the whole figure is beside what its movement says; thinner above 1, wider below. Its feet stay. */
  stretch = 1;
  private readonly worn: (string | null)[];
  private skinName = 'normal';

  constructor(readonly data: SkeletonData) {
    this.bones = data.bones.map(() => new Affine());
    this.slots = data.slots.map((slot) => new SlotPose(this.bones[slot.bone]!));
    this.offsets = new Float64Array(
      data.bones.length * BONE_FIELDS + data.slots.length * SLOT_FIELDS,
    );
    this.worn = data.slots.map((slot) => slot.attachment);
    this.update(null, 0);
  }

  get skin(): string {
    return this.skinName;
  }

  /** A skin that the figure lacks looks like "normal". */
  set skin(name: string) {
    this.skinName = name;
    for (const slot of this.slots) this.show(slot, slot.attachment);
  }

  /** Changes what a slot shows whenever the movement doesn't say so itself. */
  setAttachment(slotName: string, attachment: string | null): boolean {
    const slot = this.data.findSlot(slotName);
    if (slot < 0) return false;
    this.worn[slot] = attachment;
    this.show(this.slots[slot]!, attachment);
    return true;
  }

  /** Puts a bone's place into `out`; false when there is no such bone. */
  readBone(name: string | number, out: BoneTransform): boolean {
    const m = this.bones[typeof name === 'number' ? name : this.data.findBone(name)];
    if (!m) return false;
    out.x = m.tx;
    out.y = m.ty;
    out.rotation = Math.atan2(m.b, m.a) / RADIANS;
    out.scaleX = Math.hypot(m.a, m.b);
    out.scaleY = out.scaleX === 0 ? Math.hypot(m.c, m.d) : (m.a * m.d - m.b * m.c) / out.scaleX;
    return true;
  }

  /** Brings bones and slots in line with `offsets` and with what the movement shows at `time`. */
  update(animation: AnimationData | null, time: number): void {
    this.updateBones();
    this.updateColors();
    for (let i = 0; i < this.slots.length; i++) {
      const name = shownBy(animation, i, time);
      this.show(this.slots[i]!, name === undefined ? this.worn[i]! : name);
    }
  }

  private updateBones(): void {
    for (const bone of this.data.bones) {
      const at = bone.index * BONE_FIELDS;
      const scaleX = bone.scaleX * (1 + this.offsets[at + 3]!);
      const scaleY = bone.scaleY * (1 + this.offsets[at + 4]!);
      const angle = (bone.rotation + this.offsets[at + 2]!) * RADIANS;
      const cos = Math.cos(angle);
      const sin = Math.sin(angle);
      const m = this.bones[bone.index]!;
      m.a = cos * scaleX;
      m.b = sin * scaleX;
      m.c = -sin * scaleY;
      m.d = cos * scaleY;
      m.tx = bone.x + this.offsets[at]!;
      m.ty = bone.y + this.offsets[at + 1]!;
      if (bone.parent >= 0) m.nestIn(this.bones[bone.parent]!);
      else if (this.stretch !== 1) stretch(m, this.stretch);
    }
  }

  private updateColors(): void {
    let at = this.data.bones.length * BONE_FIELDS;
    for (let i = 0; i < this.slots.length; i++, at += SLOT_FIELDS) {
      const slot = this.slots[i]!;
      const [r, g, b, alpha] = this.data.slots[i]!.color;
      slot.r = r * (1 + this.offsets[at]!);
      slot.g = g * (1 + this.offsets[at + 1]!);
      slot.b = b * (1 + this.offsets[at + 2]!);
      slot.alpha = alpha * (1 + this.offsets[at + 3]!);
    }
  }

  private show(slot: SlotPose, attachment: string | null): void {
    slot.attachment = attachment;
    slot.picture = attachment === null ? null : this.data.picture(this.skinName, attachment);
  }
}

/** Undefined when the movement leaves the slot alone. */
function shownBy(
  animation: AnimationData | null,
  slot: number,
  time: number,
): string | null | undefined {
  if (!animation) return undefined;
  for (const shown of animation.shown) {
    if (shown.slot !== slot) continue;
    let i = shown.times.length - 1;
    while (i > 0 && shown.times[i]! > time) i--;
    return shown.names[i];
  }
  return undefined;
}

function stretch(m: Affine, factor: number): void {
  m.a /= factor;
  m.c /= factor;
  m.tx /= factor;
  m.b *= factor;
  m.d *= factor;
  m.ty *= factor;
}
