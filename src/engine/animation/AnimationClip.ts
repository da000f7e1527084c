import { type ClipTracks, readTracks, type Track } from './Track';

/** What happens at the end: it stays there, begins anew, or runs back and forth. */
export type WrapMode = 'once' | 'loop' | 'pingPong';

/** How a clip is written, as JSON or in code. */
export interface ClipFile {
  /** Seconds; without it the last key or event ends the clip. */
  readonly duration?: number;
  readonly wrap?: WrapMode;
  /** 2 plays it in half the time. */
  readonly speed?: number;
  /** By path below the animated node: '' is the node itself, 'body/hat' a child's child. */
  readonly tracks: Readonly<Record<string, ClipTracks>>;
  readonly events?: readonly (readonly [time: number, name: string])[];
}

/** A movement that any node with the right children can play. */
export class AnimationClip {
  readonly tracks: readonly Track[];
  readonly events: readonly (readonly [time: number, name: string])[];
  readonly duration: number;
  readonly wrap: WrapMode;
  readonly speed: number;

  constructor(
    /** A clip from a file bears its path and also answers to the last part of it. */
    readonly name: string,
    file: ClipFile,
  ) {
    this.tracks = Object.entries(file.tracks).flatMap(([path, tracks]) => readTracks(path, tracks));
    this.events = file.events ?? [];
    const ends = [...this.tracks.map((track) => track.end), ...this.events.map(([time]) => time)];
    this.duration = file.duration ?? Math.max(0, ...ends);
    this.wrap = file.wrap ?? 'once';
    this.speed = file.speed ?? 1;
  }

  isCalled(name: string): boolean {
    return this.name === name || this.name.endsWith(`/${name}`);
  }
}
