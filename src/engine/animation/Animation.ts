import { getHost } from '../host';
import { Component } from '../scene/Component';
import { Emitter, type Listener } from '../scene/Emitter';
import type { AnimationClip } from './AnimationClip';
import { ClipState } from './ClipState';

export const AnimationEvent = {
  /** With the `ClipState`, when a clip that doesn't loop has run through. */
  finished: 'finished',
  /** With a record that has the mark's `name`. */
  mark: 'mark',
} as const;

/** Plays clips on its node, one at a time. */
export class Animation extends Component {
  clips: AnimationClip[] = [];
  /** Played when no name is given. */
  defaultClip: AnimationClip | null = null;
  /** Plays the default clip as soon as the node appears. */
  playOnLoad = false;

  private _state: ClipState | null = null;
  private _events = new Emitter();
  private _tellMark = (name: string) => this._events.emit(AnimationEvent.mark, { name });

  override onLoad(): void {
    if (this.playOnLoad && !this._state) this.play();
  }

  override update(dt: number): void {
    const state = this._state;
    if (!state?.playing) return;
    state.advance(dt, this._tellMark);
    if (!state.playing) this._events.emit(AnimationEvent.finished, state);
  }

  override onDestroy(): void {
    this._events.removeAllListeners();
  }

  /** What plays or has played last. */
  get state(): ClipState | null {
    return this._state;
  }

  addClip(clip: AnimationClip): void {
    if (!this.clips.includes(clip)) this.clips.push(clip);
  }

  getClip(name: string): AnimationClip | null {
    if (this.defaultClip?.isCalled(name)) return this.defaultClip;
    return this.clips.find((clip) => clip.isCalled(name)) ?? null;
  }

  /**
   * Begins a clip, instead of the one that plays. Its first picture shows at once.
   * Null when there is no such clip.
   */
  play(name?: string, startTime = 0): ClipState | null {
    const clip = name ? this.getClip(name) : (this.defaultClip ?? this.clips[0]);
    if (!clip) {
      getHost().log('warn', `"${this.node.name}" has no clip "${name ?? ''}"`);
      return null;
    }
    this._state = new ClipState(clip, this.node, startTime);
    return this._state;
  }

  /** Everything stays as it is; no end is reported. */
  stop(): void {
    if (this._state) this._state.playing = false;
  }

  on(event: string, listener: Listener): void {
    this._events.on(event, listener);
  }

  once(event: string, listener: Listener): void {
    this._events.once(event, listener);
  }
}
