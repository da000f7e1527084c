import { Animation, AnimationEvent, assets, getHost, instantiate, Node } from '@/engine';
import { services } from '../services';
import { renew } from './renew';

interface AnimNodeRow {
  readonly id: string;
  readonly name: string;
  readonly prefabFileName: string;
  readonly clipName: string;
  readonly scaleX: number;
  readonly scaleY: number;
}

export interface AnimNodeEvent {
  /** "finished" when the clip has run through, else the name of a mark in it. */
  readonly name: string;
}

/** A prefab with an animation of its own, of the table `anim_node_db`. */
export class AnimNode extends Node {
  readonly animData: AnimNodeRow | null;
  nodeResource: Node | null = null;
  /** The clip last asked for; '' is the prefab's own. */
  clipName = '';
  callback: ((event: AnimNodeEvent) => void) | null = null;

  /** @param loadCompletedCallback runs once when loading has ended, well or not */
  constructor(id: string, loadCompletedCallback?: (id: string) => void) {
    super(id);
    this.animData = services.getTableRow('anim_node_db', id) as AnimNodeRow | null;
    const file = this.animData?.prefabFileName ?? `2d/anim_node/${id}/${id}`;
    assets.load(file, 'prefab', (error, prefab) => {
      if (error) getHost().log('warn', 'AnimNode._loadResourceNode error:', error.message);
      if (prefab && this.isValid) this._show(instantiate(prefab));
      loadCompletedCallback?.(id);
    });
  }

  /** Before the prefab has arrived the clip waits for it. */
  play(clipName = ''): void {
    this.clipName = clipName;
    this._animation?.play(clipName || undefined);
  }

  registerEventCallback(callback: ((event: AnimNodeEvent) => void) | null): void {
    this.callback = callback;
  }

  /** As good as new, for the next one who takes it from its pool. */
  reset(): void {
    renew(this, this.nodeResource);
    this.callback = null;
    this.setScale(this.animData?.scaleX || 1, this.animData?.scaleY || 1);
  }

  private get _animation(): Animation | null {
    return this.nodeResource?.getComponentInChildren(Animation) ?? null;
  }

  private _show(prefab: Node): void {
    this.nodeResource = this.addChild(prefab);
    const animation = this._animation;
    animation?.on(AnimationEvent.finished, () => this.callback?.({ name: 'finished' }));
    animation?.on(AnimationEvent.mark, (mark: AnimNodeEvent) => this.callback?.(mark));
    this.play(this.clipName);
  }
}
