import { input, type Node, NodeTouch, worldToScreen } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import type { Controls, Move, Steering } from '../bases/Controls';
import { isBehindDialog } from './isBehindDialog';
import { squeeze } from './squeeze';

/** The three that every scene has. */
export type PadKey = Exclude<Move, 'down'>;
export const PAD_KEYS: readonly PadKey[] = ['left', 'right', 'jump'];

const KEYBOARD: Record<string, Move> = {
  left: 'left',
  right: 'right',
  up: 'jump',
  down: 'down',
  space: 'jump',
};
/** The touch of a key that taps a button; fingers and the mouse count from 0. */
const KEY_FINGER = -1;

/** A level's pad for `down` lies where the jump pad does. */
const OWN = {
  left: 'nodeTouchLeft',
  right: 'nodeTouchRight',
  jump: 'nodeTouchJump',
  down: 'nodeTouchJump',
} as const;
type PadScene = Record<(typeof OWN)[Move], Node>;

/**
 * The pads under the player's thumbs, and the keys, which do what the pads do and only while those do it. Levels may
 * cover a pad, put one of their own in its place, or take its handler away.
 */
export class Pads {
  keysDown: Partial<Record<Move, boolean>> = {};
  /** The level's own. */
  private readonly _standIns: Partial<Record<Move, Node>> = {};
  /** What hides each pad, each with the button that has taken its place, if any. */
  private readonly _covers: Record<Move, Set<{ button: Node | null }>> = {
    left: new Set(),
    right: new Set(),
    jump: new Set(),
    down: new Set(),
  };

  /** @param _controls those of the level, once it is there */
  constructor(
    private readonly _scene: PadScene,
    private readonly _controls: () => Controls | undefined,
  ) {}

  /** The scene's own pad. */
  of(key: Move): Node {
    return this._scene[OWN[key]];
  }

  get all(): Node[] {
    return PAD_KEYS.map((key) => this.of(key));
  }

  // --- what stands in for them

  /** The level's own pad serves in place of the scene's, which is hidden. */
  replace(key: Move, pad: Node): void {
    this.of(key).active = false;
    this._standIns[key] = pad;
  }

  /** The level's pad, or else the scene's. */
  serving(key: Move): Node {
    return this._standIns[key] ?? this.of(key);
  }

  /** Hides a pad until all who did so have called what this gives. Its key taps the button in its place meanwhile. */
  cover(key: PadKey, button: Node | null = null): () => void {
    const pad = this.serving(key);
    const covers = this._covers[key];
    const cover = { button };
    covers.add(cover);
    pad.active = false;
    return () => {
      covers.delete(cover);
      pad.active = covers.size === 0;
    };
  }

  /** The pad that a thumb would press for that move; null while there is none, or it isn't heard. */
  live(key: Move): Node | null {
    const own = this.of(key);
    const pad = own.active ? own : this._standIns[key];
    return pad?.activeInScene && this.isHeard(key) ? pad : null;
  }

  // --- fingers

  hear(key: PadKey): void {
    registerTouchHandler(this.of(key), (event) => this.touch(key, event), this);
  }

  /** False while the level has taken its handler away. */
  isHeard(key: Move): boolean {
    return this.of(key).hasListener(NodeTouch.start);
  }

  /** The pad gives way, and the level is told. */
  touch(key: PadKey, event: EventTouchEx, steering?: Steering): void {
    squeeze(this.of(key), event);
    this.tell(key, event, steering);
  }

  /** Tells the level of a touch. */
  tell(move: Move, event: EventTouchEx, steering?: Steering): void {
    const controls = this._controls();
    if (event.name === 'began') controls?.press(move, steering);
    else if (event.name !== 'moved') controls?.release(move);
  }

  /** Every frame. */
  update(): void {
    const controls = this._controls();
    if (!controls) return;
    for (const key of PAD_KEYS) controls.follow(key, !!this.live(key) || controls.keepsKey(key));
  }

  // --- keys

  /** Held modifiers stand before the key's name: with them it is another key. */
  keyDown(description: string): void {
    const key = KEYBOARD[description];
    if (!key || this.keysDown[key] || isBehindDialog()) return;
    this.keysDown[key] = true;
    const controls = this._controls();
    if (this.live(key) || controls?.keepsKey(key)) controls?.press(key);
    else this._tapCover(key);
  }

  private _tapCover(key: Move): void {
    const button = [...this._covers[key]].find((cover) => cover.button?.activeInScene)?.button;
    if (!button) return;
    const { x, y } = worldToScreen(button, button.worldPosition);
    input.touchBegan(KEY_FINGER, x, y);
    input.touchEnded(KEY_FINGER, x, y);
  }

  /** Whatever else is held by now: nobody walks on after his key was let go. */
  keyUp(description: string): void {
    const key = KEYBOARD[description.split('_').at(-1)!];
    if (!key) return;
    this.keysDown[key] = false;
    this._controls()?.release(key);
  }
}
