import type { Node } from '../scene/Node';
import type { AnimationClip } from './AnimationClip';

/** One run of a clip on a node. */
export class ClipState {
  speed: number;
  /** Seconds since the clip's start, over all rounds. */
  time: number;
  playing = true;
  private readonly _nodes: (Node | null)[];

  constructor(
    readonly clip: AnimationClip,
    root: Node,
    startTime: number,
  ) {
    this.speed = clip.speed;
    this.time = startTime;
    this._nodes = clip.tracks.map((track) => follow(root, track.path));
    this._show();
  }

  get duration(): number {
    return this.clip.duration;
  }

  /**
   * @param dt seconds
   * @param onEvent gets the names of the marks that were passed
   */
  advance(dt: number, onEvent: (name: string) => void): void {
    const before = this.time;
    this.time += dt * this.speed;
    if (this.clip.wrap === 'once' && this.time >= this.duration) {
      this.time = this.duration;
      this.playing = false;
    }
    this._show();
    this._passMarks(before, this.time, onEvent);
  }

  private _show(): void {
    const time = this._timeInClip();
    this.clip.tracks.forEach((track, i) => {
      const node = this._nodes[i];
      if (node?.isValid) track.show(node, time);
    });
  }

  private _timeInClip(): number {
    const { wrap, duration } = this.clip;
    if (wrap === 'once' || duration === 0) return Math.min(this.time, duration);
    const round = this.time % duration;
    const back = wrap === 'pingPong' && Math.floor(this.time / duration) % 2 === 1;
    return back ? duration - round : round;
  }

  private _passMarks(from: number, to: number, onEvent: (name: string) => void): void {
    const { events, wrap, duration } = this.clip;
    for (const [mark, name] of events) {
      const passes = wrap === 'pingPong' ? [mark, 2 * duration - mark] : [mark];
      const period = wrap === 'once' ? Number.POSITIVE_INFINITY : duration * passes.length;
      for (const at of passes) if (isPassed(at, period, from, to)) onEvent(name);
    }
  }
}

/** Whether a moment that returns every `period` lies after `from` (or on the very start) and not after `to`. */
function isPassed(at: number, period: number, from: number, to: number): boolean {
  if (at === 0 && from === 0) return to > 0;
  const rounds = Number.isFinite(period) ? Math.max(0, Math.floor((to - at) / period)) : 0;
  const last = at + (rounds ? rounds * period : 0);
  return last > from && last <= to;
}

function follow(root: Node, path: string): Node | null {
  let node: Node | null = root;
  for (const name of path ? path.split('/') : []) node = node?.getChildByName(name) ?? null;
  return node;
}
