import { type Action, delay } from '@/engine';
import { ComponentBase } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import type { mapBase } from '@/level/bases/mapBase';
import { cutScene } from './CutScene';

/** Seconds from the opening of the win's card until the hero has come out of his door. */
const CARD_OPENS = 0.8;

/**
 * What is only said or shown around a level's trick, in a file of its own. It looks on and never steers: without its
 * line in the prefab every playthrough still wins.
 */
export abstract class Aside extends ComponentBase {
  /** Nobody speaks or stirs but for the trick: every playthrough wins then, too. */
  static bSilenced = false;

  /** Steps from the start of the level. Most wait for something, by `until` or `whenever`. */
  during(_level: mapBase): Action[] {
    return [];
  }

  /** Steps on the card of the win, where only a `lastWord` is heard. */
  atWin(_level: mapBase): Action[] {
    return [];
  }

  override start(): void {
    if (Aside.bSilenced) return;
    const level = levelOf(this.node);
    const scene = cutScene(level, ...this.during(level));
    const end = () => {
      scene.stop();
      cutScene(level, delay(CARD_OPENS), ...this.atWin(level));
    };
    this.registerListeners({ MSG_WIN_CELEBRATED: end });
  }
}
