import type { Ease, Key } from './Curve';

/** How characters and effects are written; resources/README.md tells it in words. */
export interface SkeletonFile {
  readonly extends?: string;
  /** Seconds over which one movement fades into the next where no pair says otherwise. */
  readonly mix?: number;
  readonly bones?: readonly BoneFile[];
  readonly slots?: readonly SlotFile[];
  readonly skins?: Readonly<Record<string, Readonly<Record<string, PictureFile>>>>;
  readonly animations?: Readonly<Record<string, AnimationFile>>;
}

/** Where a bone lies on its parent, or a part on its bone. */
export interface PlaceFile {
  readonly x?: number;
  readonly y?: number;
  readonly rotation?: number;
  readonly scaleX?: number;
  readonly scaleY?: number;
}

export interface BoneFile extends PlaceFile {
  readonly name: string;
  readonly parent?: string;
}

export interface SlotFile {
  readonly name: string;
  readonly bone?: string;
  readonly attachment?: string | null;
  readonly color?: string;
  /** Name of the slot that this one is drawn right in front of; without it the order is the list's. */
  readonly above?: string;
}

export type PictureFile = string | (PlaceFile & { readonly part?: string });

export interface AnimationFile {
  /** Name of the movement that this one varies. */
  readonly base?: string;
  /** The movement closes on itself: its keys go on past both ends. */
  readonly cycle?: boolean;
  readonly duration?: number;
  /** By bone, or by several bones separated by spaces. */
  readonly bones?: Readonly<Record<string, Readonly<Record<string, KeysFile>>>>;
  readonly slots?: Readonly<Record<string, SlotKeysFile>>;
}

/** One number holds for the whole movement. */
export type KeysFile = number | readonly Key[];

export interface SlotKeysFile {
  readonly show?: string | null | readonly (readonly [time: number, name: string | null])[];
  readonly alpha?: KeysFile;
  readonly color?: string | readonly (readonly [time: number, color: string, ease?: Ease])[];
}
