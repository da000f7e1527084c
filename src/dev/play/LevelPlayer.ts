import { type Node, NodeTouch } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { GameHero } from '@/level/hero/GameHero';
import type { vGameScene } from '@/level/scene/vGameScene';
import { type Finger, Hands, type NextFrame, type Target } from './Hands';

export type Side = 'left' | 'right';

/** How far the player walks: to a thing, to an x of the level, or until something is so. */
export type Goal = Target | number | (() => unknown);

/** What the player has in hand: two thumbs on the pads, or fingers on the arrow keys. */
export type Control = 'pads' | 'keys';

const PADS = { left: 'nodeTouchLeft', right: 'nodeTouchRight', jump: 'nodeTouchJump' } as const;
const KEYS = { left: 'left', right: 'right', jump: 'up' };

/** Somebody who plays a level: walks and jumps with the pads or the keys, taps and drags with a finger. */
export class LevelPlayer extends Hands {
  private _thumbs = new Map<keyof typeof PADS, Finger>();

  constructor(
    nextFrame: NextFrame,
    /** The scene of this attempt. */
    private readonly _scene: () => vGameScene | undefined,
    readonly control: Control,
    /** Whether the level is over, won or lost. */
    private readonly _over: () => boolean,
  ) {
    super(nextFrame, () => _scene()!);
  }

  get scene(): vGameScene {
    return this._scene()!;
  }

  get level(): mapBase {
    return this.scene._map;
  }

  get hero(): Node {
    const hero = this.level.getComponentInChildren(GameHero);
    if (!hero) throw new Error('The level has no hero.');
    return hero.node;
  }

  /** Presses a pad or its key and keeps it down. */
  readonly hold = async (move: keyof typeof PADS): Promise<void> => {
    if (this.control === 'keys') this.press(KEYS[move]);
    else if (this._pad(move).hasListener(NodeTouch.start)) {
      this._thumbs.set(move, await this.touch(this._pad(move)));
    }
  };

  /** The scene's, unless the level has hidden that to put its own there. */
  private _pad(move: keyof typeof PADS): Node {
    const pad = this.scene[PADS[move]];
    return pad.active ? pad : this.find(`CC_${PADS[move]}`);
  }

  readonly letGo = async (move: keyof typeof PADS): Promise<void> => {
    if (this.control === 'keys') this.release(KEYS[move]);
    await this._thumbs.get(move)?.lift();
    this._thumbs.delete(move);
  };

  /** Walks until the goal is reached, or the level is over. */
  readonly walk = async (side: Side, goal: Goal = () => false, limit = 20): Promise<void> => {
    const reached = this._reached(side, goal);
    await this.hold(side);
    await this.until(() => this._over() || reached(), `walking ${side} to ${goal}`, limit);
    await this.letGo(side);
  };

  /** A short press; the hero keeps walking if he walks. */
  readonly jump = async (): Promise<void> => {
    await this.hold('jump');
    await this.wait(0.1);
    await this.letGo('jump');
  };

  /** Jumps while walking and goes on until he stands again. */
  readonly leap = async (side: Side, seconds = 1.2): Promise<void> => {
    await this.hold(side);
    await this.jump();
    await this.wait(seconds - 0.1);
    await this.letGo(side);
  };

  readonly landed = (): Promise<void> =>
    this.until(() => this.hero.getComponent(GameHero)!.jumpCount === 0, 'the hero lands');

  /** Begins anew with the button, and looks at what has become of the level. */
  readonly restart = async (): Promise<void> => {
    const before = this._scene();
    await this.tap('CC_buttonRestart');
    const isNew = () => this._scene() !== before && this._scene()?._map?.isResourceLoaded();
    await this.until(isNew, 'the next attempt');
    await this.wait(1);
  };

  private _reached(side: Side, goal: Goal): () => unknown {
    if (typeof goal === 'function') return goal;
    const ahead = side === 'right' ? 1 : -1;
    const x = () => (typeof goal === 'number' ? goal : this._levelX(goal));
    return () => (this._levelX(this.hero) - x()) * ahead >= 0;
  }

  private _levelX(target: Target): number {
    if (typeof target === 'string') return this._levelX(this.find(target));
    if (!('worldPosition' in target)) return target.x;
    return this.level.convertToNodeSpaceAR(target.worldPosition).x;
  }
}
