import { assets, getHost, Node, Skeleton } from '@/engine';
import { services } from '../services';
import { renew } from './renew';

interface SpineRow {
  readonly id: string;
  readonly name: string;
  readonly jsonFileName: string;
}

/** Its name is spelled so everywhere. */
export const SPINE_COMPLETE = 'cpmplete';

export interface SpineEvent {
  /** "cpmplete" each time a movement has run through. */
  readonly name: string;
}

/** A figure of the table `spine_db`. What is asked of it before it has loaded is done on arrival. */
export class Spine extends Node {
  readonly skeleton = this.addComponent(Skeleton);
  readonly spineData: SpineRow | null;
  private _waiting: (() => void)[] | null = [];

  /** @param loadCompletedCallback runs once when loading has ended, well or not */
  constructor(id: string, loadCompletedCallback?: (id: string, node: Spine) => void) {
    super(id);
    this.spineData = services.getTableRow('spine_db', id) as SpineRow | null;
    const file = this.spineData?.jsonFileName ?? `skeleton/${id}`;
    this.skeleton.path = file;
    // Asked for after the skeleton has: when this answer comes, the figure stands.
    assets.load(file, 'skeleton', (error) => {
      if (error) getHost().log('warn', 'Spine._loadSkeletonData error:', error.message);
      const waiting = this._waiting!;
      this._waiting = null;
      loadCompletedCallback?.(id, this);
      for (const callback of waiting) callback();
    });
  }

  /** Several names play one after another; the last one repeats when it loops. */
  play(movNames: string | readonly string[], bLoop = true): void {
    const names = [movNames].flat();
    for (const [i, name] of names.entries()) {
      const loops = bLoop && i === names.length - 1;
      if (i === 0) this.skeleton.setAnimation(name, loops);
      else this.skeleton.addAnimation(name, loops);
    }
  }

  /** Seconds in which one movement fades into another. */
  trySetMix(from: string, to: string, duration: number): void {
    this.skeleton.setMix(from, to, duration);
  }

  /** 0 freezes the pose, 1 is the normal speed. */
  setTimeScale(scale: number): void {
    this.skeleton.timeScale = scale;
  }

  registerEventCallback(callback: ((event: SpineEvent) => void) | null): void {
    this.skeleton.setCompleteListener(callback && (() => callback({ name: SPINE_COMPLETE })));
  }

  getCurAnimation(): string {
    return this.skeleton.currentAnimation;
  }

  isLoaded(): boolean {
    return this.skeleton.loaded;
  }

  /** Calls back once loading has ended, at once if it already has. A figure that can't be had is not loaded then. */
  waitLoadingFinished(callback: () => void): void {
    if (this._waiting) this._waiting.push(callback);
    else callback();
  }

  /** As good as new, for the next one who takes it from its pool. */
  reset(): void {
    renew(this, this.skeleton);
    this.skeleton.reset();
  }
}
