import { type Node, screenToWorld, type Vec2 } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { GameHero } from '@/level/hero/GameHero';
import { ActionPad } from '@/level/kit/controls/ActionPad';
import type { vGameScene } from '@/level/scene/vGameScene';
import type { Finger } from './Finger';
import type { Stage } from './findStage';
import { Hands, type Manner, type NextFrame, type Target } from './Hands';
import { currentScene, isOpen } from './openStage';
import type { Referee } from './Referee';

export type Side = 'left' | 'right';

/** How far the player walks: to a thing, to an x of the level, or until something is so. */
export type Goal = Target | number | (() => unknown);

/** What the player has in hand: two thumbs on a phone, or the arrow keys and a mouse. */
export type Control = 'pads' | 'keys';

const KEYS = { left: 'left', right: 'right', jump: 'up', up: 'up', down: 'down' };
type Move = keyof typeof KEYS;

/** Seconds that a button takes to pop up, and that the player waits for that. */
const POP_TIME = 0.2;
const BUTTON_PATIENCE = 5;

/** Somebody who plays a stage: walks and jumps with the pads or the keys, taps and drags with a finger. */
export class LevelPlayer extends Hands {
  private _thumbs = new Map<Move, Finger>();

  constructor(
    nextFrame: NextFrame,
    readonly stage: Stage,
    readonly control: Control,
    manner: Manner,
    private readonly _referee: Referee,
  ) {
    super(nextFrame, currentScene, manner, () => _referee.end !== null);
  }

  /** The scene of this attempt. A kind with a scene of its own casts it. */
  get scene(): vGameScene {
    return currentScene() as unknown as vGameScene;
  }

  get level(): mapBase {
    return this.scene._map;
  }

  get hero(): Node {
    const hero = this.level.getComponentInChildren(GameHero);
    if (!hero) throw new Error('The level has no hero.');
    return hero.node;
  }

  /** Where a thing's middle is, as a point of the level. */
  readonly placeOf = (target: Target): Vec2 =>
    this.scene.convertToNodeSpaceAR(screenToWorld(this.scene, this.pointOf(target)));

  /** Presses a pad or its key and keeps it down. */
  readonly hold = async (move: Move): Promise<void> => {
    if (this.control === 'keys') this.press(KEYS[move]);
    else if (!this._thumbs.has(move) && !this.isOver()) {
      const pad = this._pad(move);
      if (pad) this._thumbs.set(move, await this.touch(pad));
    }
  };

  readonly letGo = async (move: Move): Promise<void> => {
    if (this.control === 'keys') this.release(KEYS[move]);
    const thumb = this._thumbs.get(move);
    this._thumbs.delete(move);
    await thumb?.lift();
  };

  /** Walks until the goal is reached, or the level is over. */
  readonly walk = async (side: Side, goal: Goal = () => false): Promise<void> => {
    await this.hold(side);
    await this.until(this._reached(side, goal), `walking ${side} to ${wordsFor(goal)}`);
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

  /** Gathers strength for so many seconds, jumps to that side or straight up, and lands. */
  readonly chargeJump = async (seconds: number, side?: Side): Promise<void> => {
    await this.hold('jump');
    await Promise.all([this.wait(seconds), side && this.frame().then(() => this.hold(side))]);
    await this.letGo('jump');
    await this.wait(0.1);
    await this.landed();
    if (side) await this.letGo(side);
  };

  readonly landed = (): Promise<void> =>
    this.until(() => this.hero.getComponent(GameHero)!.jumpCount === 0, 'the hero lands');

  /** The first action button that is shown. */
  readonly actionButton = (): Node | undefined =>
    currentScene()
      ?._map?.getComponentsInChildren(ActionPad)
      .find(({ node }) => node.activeInScene)?.node;

  /** Waits for the action button and taps it; where several are shown, say which. */
  readonly act = async (name?: string): Promise<void> => {
    const shown = () => (name ? this.findAll(name)[0] : this.actionButton());
    await this.until(shown, `${name ?? 'an action button'} is shown`, BUTTON_PATIENCE);
    await this.wait(POP_TIME);
    const button = shown();
    if (button) await this.tap(button);
    else if (!this.isOver())
      throw new Error('The action button has gone before it could be tapped.');
  };

  /** Presses the button as soon as somebody says that only a new attempt helps. */
  readonly startOver = async (): Promise<void> => {
    await this.until(() => this._referee.isHopeless, 'somebody says that only a new attempt helps');
    await this.restart();
  };

  /** Begins anew with the button, and looks at what has become of the level. */
  readonly restart = async (): Promise<void> => {
    const before = this.scene;
    await this.tap('CC_buttonRestart');
    await this.until(() => this.scene !== before && isOpen(this.stage), 'the next attempt');
    await this.wait(1);
  };

  /** The scene's or the level's own; none while the level has taken it away. */
  private _pad(move: Move): Node | null {
    if (move !== 'up' && move !== 'down') return this.scene.pads.live(move);
    return this.findAll(move === 'up' ? 'CC_nodeTouchUp' : 'CC_nodeTouchDown')[0] ?? null;
  }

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

/** A goal or a target as a play has named it. */
export function wordsFor(thing: unknown): string {
  if (typeof thing === 'function') return '…';
  if (Array.isArray(thing)) return `${thing.length} points`;
  if (typeof thing !== 'object' || thing === null) return String(thing);
  const { name, x, y } = thing as Partial<Node>;
  return name || `(${Math.round(x ?? 0)}, ${Math.round(y ?? 0)})`;
}
