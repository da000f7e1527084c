import { AnimationData } from './AnimationData';
import { parseColor } from './parseColor';
import type {
  AnimationFile,
  BoneFile,
  PictureFile,
  PlaceFile,
  SkeletonFile,
  SlotFile,
} from './SkeletonFile';

export interface BoneData extends Required<PlaceFile> {
  readonly name: string;
  readonly index: number;
  /** -1 for the root. */
  readonly parent: number;
}

export interface SlotData {
  readonly name: string;
  readonly bone: number;
  readonly attachment: string | null;
  /** Red, green, blue, alpha from 0 to 1. */
  readonly color: readonly [number, number, number, number];
}

/** A part's place on its bone. */
export interface Picture extends Required<PlaceFile> {
  readonly part: string;
}

const DEFAULT_SKIN = 'normal';

/** What all figures of one kind share: bones, slots, skins and movements. */
export class SkeletonData {
  readonly mix: number;
  readonly bones: readonly BoneData[];
  readonly slots: readonly SlotData[];
  private readonly animationFiles: Readonly<Record<string, AnimationFile>>;
  private readonly animations = new Map<string, AnimationData>();
  private readonly skins: ReadonlyMap<string, ReadonlyMap<string, Picture>>;
  private readonly plain = new Map<string, Picture>();

  /**
   * `files` are the figure's own file and those that it extends, the nearest first.
   * `sources` names them in the same order: a part is taken from the first of their pictures that has it.
   */
  constructor(
    readonly sources: readonly string[],
    files: readonly SkeletonFile[],
  ) {
    const oldestFirst = [...files].reverse();
    this.mix = files.find((file) => file.mix !== undefined)?.mix ?? 0;
    this.bones = this.buildBones(merge(oldestFirst.map((file) => file.bones ?? [])));
    this.slots = this.buildSlots(merge(oldestFirst.map((file) => file.slots ?? [])));
    this.skins = buildSkins(oldestFirst);
    this.animationFiles = Object.assign({}, ...oldestFirst.map((file) => file.animations));
  }

  get name(): string {
    return this.sources[0]!;
  }

  get skinNames(): readonly string[] {
    return [...this.skins.keys()];
  }

  get animationNames(): readonly string[] {
    return Object.keys(this.animationFiles);
  }

  /** A movement is read when it is first wanted, since a figure knows over a hundred. */
  findAnimation(name: string): AnimationData | undefined {
    if (!Object.hasOwn(this.animationFiles, name)) return undefined;
    let animation = this.animations.get(name);
    if (!animation) {
      animation = new AnimationData(this, name, this.animationFiles);
      this.animations.set(name, animation);
    }
    return animation;
  }

  /** Index of the bone, -1 when there is none. A path such as "body/hand" means its last name. */
  findBone(name: string): number {
    const last = name.slice(name.lastIndexOf('/') + 1);
    return this.bones.findIndex((bone) => bone.name === last);
  }

  findSlot(name: string): number {
    return this.slots.findIndex((slot) => slot.name === name);
  }

  /** The skin's picture, else the normal one, else the part of that name set right on the bone. */
  picture(skin: string, attachment: string): Picture {
    const dressed =
      this.skins.get(skin)?.get(attachment) ?? this.skins.get(DEFAULT_SKIN)?.get(attachment);
    if (dressed) return dressed;
    let picture = this.plain.get(attachment);
    if (!picture) this.plain.set(attachment, (picture = readPicture(attachment, attachment)));
    return picture;
  }

  /** Throws an error that names the file and the place. */
  fail(place: string, problem: string): never {
    throw new Error(`skeleton/${this.name}.json, ${place}: ${problem}`);
  }

  private buildBones(files: readonly BoneFile[]): BoneData[] {
    const indices = new Map<string, number>();
    return files.map((file, index) => {
      const place = `bone "${file.name}"`;
      const parent = file.parent === undefined ? -1 : (indices.get(file.parent) ?? -2);
      if (parent === -2) this.fail(place, `its parent "${file.parent}" does not stand before it`);
      indices.set(file.name, index);
      const bone = { name: file.name, index, parent, ...readPlace(file) };
      if (!placeFields.every((field) => Number.isFinite(bone[field])))
        this.fail(place, 'its place is not made of numbers');
      return bone;
    });
  }

  private buildSlots(files: readonly SlotFile[]): SlotData[] {
    return inDrawingOrder(files).map((file) => {
      const bone = this.findBone(file.bone ?? file.name);
      if (bone < 0)
        this.fail(`slot "${file.name}"`, `there is no bone "${file.bone ?? file.name}"`);
      const color = parseColor(file.color ?? 'ffffffff');
      if (!color) this.fail(`slot "${file.name}"`, `"${file.color}" is no colour`);
      return { name: file.name, bone, attachment: file.attachment ?? null, color };
    });
  }
}

let unpack = (file: object): SkeletonFile => file;

/** For a game that stores its figures packed: every file passes through this before it is read. */
export function setSkeletonUnpacker(unpacker: typeof unpack): void {
  unpack = unpacker;
}

/** Reads a figure's file and those it extends. `read` gives a parsed file by name, such as "puppet". */
export async function loadSkeletonData(
  name: string,
  read: (name: string) => Promise<unknown>,
): Promise<SkeletonData> {
  const sources: string[] = [];
  const files: SkeletonFile[] = [];
  for (let next: string | undefined = name; next; next = files.at(-1)!.extends) {
    if (sources.includes(next)) throw new Error(`skeleton/${name}.json extends itself`);
    const file = await read(next);
    if (typeof file !== 'object' || file === null)
      throw new Error(`skeleton/${next}.json holds no skeleton`);
    sources.push(next);
    files.push(unpack(file));
  }
  return new SkeletonData(sources, files);
}

const placeFields = ['x', 'y', 'rotation', 'scaleX', 'scaleY'] as const;

function readPlace(file: PlaceFile) {
  const { x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 } = file;
  return { x, y, rotation, scaleX, scaleY };
}

function readPicture(name: string, file: PictureFile): Picture {
  if (typeof file === 'string') return { part: file, ...readPlace({}) };
  return { part: file.part ?? name, ...readPlace(file) };
}

/** Later lists add to earlier ones; an entry of a known name changes just the fields it gives. */
function merge<T extends { readonly name: string }>(lists: readonly (readonly T[])[]): T[] {
  const merged = new Map<string, T>();
  for (const entry of lists.flat()) {
    merged.set(entry.name, { ...merged.get(entry.name), ...entry });
  }
  return [...merged.values()];
}

function inDrawingOrder(files: readonly SlotFile[]): SlotFile[] {
  const order = files.filter((file) => !file.above);
  for (const file of files) {
    if (!file.above) continue;
    const below = order.findIndex(({ name }) => name === file.above);
    order.splice(below < 0 ? order.length : below + 1, 0, file);
  }
  return order;
}

function buildSkins(oldestFirst: readonly SkeletonFile[]): Map<string, Map<string, Picture>> {
  const skins = new Map([[DEFAULT_SKIN, new Map<string, Picture>()]]);
  for (const [skin, pictures] of oldestFirst.flatMap((file) => Object.entries(file.skins ?? {}))) {
    const dressed = skins.get(skin) ?? new Map<string, Picture>();
    skins.set(skin, dressed);
    for (const [name, file] of Object.entries(pictures)) dressed.set(name, readPicture(name, file));
  }
  return skins;
}
