/*
 * Turns one animation of a skeleton's files, with the chain of bases it varies, into curves and
 * picture tables that a pose can be driven by. The constructor does all the work: it gathers the
 * layers, settles the duration, then reads layer by layer into maps, so that a later layer
 * replaces what an earlier one set for the same target. A curve gives differences from the rest
 * pose, and its target is an index into the pose's offsets, where the fields of all bones precede
 * those of all slots. Unknown names and unusable keys throw through the skeleton, which names the
 * file.
 */
import { Curve, type Key } from './Curve';
import { parseColor } from './parseColor';
import type { SkeletonData } from './SkeletonData';
import type { AnimationFile, KeysFile, SlotKeysFile } from './SkeletonFile';

/** Numbers a movement changes on each bone: x, y, rotation, scaleX, scaleY. */
export const BONE_FIELDS = 5;
/** Numbers a movement changes on each slot: red, green, blue, alpha. */
export const SLOT_FIELDS = 4;

/** A word of the files drives one or two numbers, written as the difference from the rest pose. */
const CHANNELS: Readonly<
  Record<string, readonly [field: number, offset: (v: number) => number][]>
> = {
  x: [[0, (v) => v]],
  y: [[1, (v) => v]],
  angle: [[2, (v) => v]],
  scaleX: [[3, (v) => v - 1]],
  scaleY: [[4, (v) => v - 1]],
  scale: [
    [3, (v) => v - 1],
    [4, (v) => v - 1],
  ],
  /** Taller and thinner above 1, flatter and wider below: what is squashed keeps its bulk. */
  squash: [
    [3, (v) => 1 / v - 1],
    [4, (v) => v - 1],
  ],
};

export interface Channel {
  /** Place in the pose's list of numbers. */
  readonly target: number;
  readonly curve: Curve;
}

/**
 * Times and names run in parallel. The last entry whose time has come counts; before the first
 * time the first name already holds.
 */
export interface Shown {
  readonly slot: number;
  readonly times: readonly number[];
  readonly names: readonly (string | null)[];
}

type Files = Readonly<Record<string, AnimationFile>>;

export class AnimationData {
  readonly duration: number;
  readonly channels: readonly Channel[];
  readonly shown: readonly Shown[];

  constructor(
    private readonly skeleton: SkeletonData,
    readonly name: string,
    files: Files,
  ) {
    const layers = this.layers(files);
    // Must be known before any curve is built, since it is the period of the cyclic ones.
    this.duration = this.measure(layers);
    const channels = new Map<number, Channel>();
    const shown = new Map<number, Shown>();
    for (const layer of layers) {
      // Asked of each layer by itself: a variation doesn't inherit its base's cycle. With 0 the
      // curve leaves its keys as they are.
      const period = layer.cycle ? this.duration : 0;
      // Replaces single fields: over a base's "scale", a variation's "scaleX" takes field 3 and
      // leaves the base's field 4.
      for (const channel of this.boneChannels(layer, period)) channels.set(channel.target, channel);
      for (const [name, keys] of Object.entries(layer.slots ?? {})) {
        const slot = this.slot(name);
        for (const channel of this.slotChannels(slot, keys, period))
          channels.set(channel.target, channel);
        // Null is a value here and hides the slot; just undefined leaves the base's table in
        // force.
        if (keys.show !== undefined) shown.set(slot, readShown(slot, keys.show));
      }
    }
    this.channels = [...channels.values()];
    this.shown = [...shown.values()];
  }

  /** The movement's base comes first, what it changes last. */
  private layers(files: Files): AnimationFile[] {
    const layers: AnimationFile[] = [];
    // Each base goes to the front, so layers[0] is the one whose base comes next: "run" varying
    // "walk" ends as walk, run.
    for (let name: string | undefined = this.name; name; name = layers[0]!.base) {
      const file = files[name];
      if (!file) this.fail(`its base "${name}" is missing`);
      if (layers.includes(file)) this.fail('it is built on itself');
      layers.unshift(file);
    }
    return layers;
  }

  private measure(layers: readonly AnimationFile[]): number {
    // The layer nearest to the animation wins, and a given 0 counts too.
    const given = layers.findLast((layer) => layer.duration !== undefined)?.duration;
    if (given !== undefined) return given;
    const lists = layers.flatMap((layer) => [
      ...Object.values(layer.bones ?? {}).flatMap((keys) => Object.values(keys)),
      ...Object.values(layer.slots ?? {}).flatMap((keys) => Object.values(keys)),
    ]);
    const times = lists
      .filter(Array.isArray)
      .flatMap((keys) => keys.map((key) => key[0] as number));
    // The 0 keeps an animation without timed keys from lasting -Infinity.
    return Math.max(0, ...times);
  }

  private *boneChannels(layer: AnimationFile, period: number): Generator<Channel> {
    for (const [names, words] of Object.entries(layer.bones ?? {})) {
      for (const name of names.split(' ')) {
        const bone = this.skeleton.findBone(name);
        if (bone < 0) this.fail(`there is no bone "${name}"`);
        for (const [word, keys] of Object.entries(words)) {
          const fields = CHANNELS[word];
          if (!fields) this.fail(`bone "${name}" cannot change its "${word}"`);
          for (const [field, offset] of fields) {
            const curve = this.curve(`${name}.${word}`, keys, offset, period);
            yield { target: bone * BONE_FIELDS + field, curve };
          }
        }
      }
    }
  }

  private *slotChannels(slot: number, keys: SlotKeysFile, period: number): Generator<Channel> {
    // With 10 bones, slot 2 starts at 10 * 5 + 2 * 4 = 58 and has its alpha at 61.
    const target = this.skeleton.bones.length * BONE_FIELDS + slot * SLOT_FIELDS;
    const place = this.skeleton.slots[slot]!.name;
    // The pose multiplies the slot's own value by 1 + offset, so a key of 0.25 is stored as -0.75.
    const factor = (v: number) => v - 1;
    if (keys.alpha !== undefined) {
      yield { target: target + 3, curve: this.curve(`${place}.alpha`, keys.alpha, factor, period) };
    }
    if (keys.color === undefined) return;
    const colors = typeof keys.color === 'string' ? [[0, keys.color] as const] : keys.color;
    // Red, green and blue only; transparency is driven by the alpha keys alone.
    for (let i = 0; i < 3; i++) {
      const part = colors.map(([time, color, ease]): Key => {
        const parsed = parseColor(color) ?? this.fail(`"${color}" is no colour`);
        return [time, parsed[i]!, ease];
      });
      yield { target: target + i, curve: this.curve(`${place}.color`, part, factor, period) };
    }
  }

  private curve(
    place: string,
    file: KeysFile,
    offset: (value: number) => number,
    period: number,
  ): Curve {
    const keys: readonly Key[] = typeof file === 'number' ? [[0, file]] : file;
    if (!Array.isArray(keys) || keys.length === 0) this.fail(`${place} has no keys`);
    for (const [i, [time, value]] of keys.entries()) {
      if (!Number.isFinite(time) || !Number.isFinite(value))
        this.fail(`key ${i + 1} of ${place} lacks a number`);
      // Times must strictly rise, because the curve divides by the gap between neighbouring keys.
      if (i > 0 && time <= keys[i - 1]![0]) this.fail(`key ${i + 1} of ${place} comes too early`);
    }
    return new Curve(
      keys.map(([time, value, ease]) => [time, offset(value), ease]),
      period,
    );
  }

  private slot(name: string): number {
    const slot = this.skeleton.findSlot(name);
    return slot < 0 ? this.fail(`there is no slot "${name}"`) : slot;
  }

  private fail(problem: string): never {
    return this.skeleton.fail(`animation "${this.name}"`, problem);
  }
}

function readShown(slot: number, show: NonNullable<SlotKeysFile['show']> | null): Shown {
  const keys = Array.isArray(show) ? show : [[0, show] as const];
  return { slot, times: keys.map((key) => key[0]), names: keys.map((key) => key[1]) };
}
