import type { Easing } from '../actions/easing';
import { Sprite } from '../draw/Sprite';
import type { Node } from '../scene/Node';
import { EASINGS, type EasingName } from './easingNames';

/** `[seconds, value, easing to the next key]` */
export type ClipKey<T = number> = readonly [time: number, value: T, easing?: EasingName];

const NUMBERS = [
  'x',
  'y',
  'scale',
  'scaleX',
  'scaleY',
  'angle',
  'opacity',
  'width',
  'height',
  'anchorX',
  'anchorY',
] as const;

/** What a clip can move on one node. A single value holds throughout. */
export type ClipTracks = {
  readonly [K in (typeof NUMBERS)[number]]?: number | readonly ClipKey[];
} & {
  readonly active?: readonly ClipKey<boolean>[];
  /** Paths of the pictures that the node's sprite shows one after another. */
  readonly picture?: readonly ClipKey<string>[];
};

/** One property of one node over time. */
export interface Track {
  /** Names of the children on the way from the animated node, with slashes; '' is the node itself. */
  readonly path: string;
  readonly end: number;
  show(node: Node, time: number): void;
}

export function readTracks(path: string, tracks: ClipTracks): Track[] {
  return Object.entries(tracks).map(([property, given]) => {
    const keys = (Array.isArray(given) ? given : [[0, given]]) as ClipKey<never>[];
    const end = keys.at(-1)?.[0] ?? 0;
    return { path, end, show: shower(property, keys) };
  });
}

function shower(property: string, keys: readonly ClipKey<never>[]): Track['show'] {
  if (property === 'active') return (node, time) => void (node.active = keyAt(keys, time)[1]);
  if (property === 'picture') {
    return (node, time) => {
      const sprite = node.getComponent(Sprite);
      if (sprite) sprite.path = keyAt(keys, time)[1];
    };
  }
  const name = NUMBERS.find((number) => number === property);
  if (!name) throw new Error(`"${property}" can't be animated`);
  const numbers: readonly ClipKey[] = keys;
  const easings = numbers.map(easingOf);
  return (node, time) => void (node[name] = numberAt(numbers, easings, time));
}

function easingOf(key: ClipKey): Easing {
  const easing = EASINGS[key[2] ?? 'linear'];
  if (!easing) throw new Error(`There is no easing "${key[2]}"`);
  return easing;
}

function numberAt(keys: readonly ClipKey[], easings: readonly Easing[], time: number): number {
  const i = indexAt(keys, time);
  const [start, from] = keys[i];
  const next = keys[i + 1];
  if (!next || time <= start) return from;
  const [end, to] = next;
  return from + (to - from) * easings[i]((time - start) / (end - start));
}

const keyAt = <T>(keys: readonly ClipKey<T>[], time: number) => keys[indexAt(keys, time)];

function indexAt(keys: readonly ClipKey<unknown>[], time: number): number {
  let i = keys.length - 1;
  while (i > 0 && keys[i][0] > time) i--;
  return i;
}
