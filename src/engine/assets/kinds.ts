import type { AnimationClip } from '../animation/AnimationClip';
import type { AudioClip } from '../audio';
import type { SpriteFrame } from '../draw/SpriteFrame';
import type { PrefabElement } from '../prefab/element';
import type { SkeletonData } from '../skeleton';

/** What the game can ask for, and what it gets. */
export interface AssetKinds {
  prefab: PrefabElement;
  /** A drawing of the game, by path. */
  picture: SpriteFrame;
  /** A picture from the web, by address. */
  image: SpriteFrame;
  skeleton: SkeletonData;
  sound: AudioClip;
  clip: AnimationClip;
  particle: unknown;
  json: unknown;
  /** Whatever a module exports under its own name, mostly a class. */
  code: unknown;
}

export type AssetKind = keyof AssetKinds;

/** Gives the way to load an asset, or nothing when it doesn't know the path. */
export type AssetFinder<T = unknown> = (path: string) => (() => Promise<T>) | null | undefined;
