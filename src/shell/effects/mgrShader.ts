import type { Sprite } from '@/engine';

/** Takes a sprite's colours away, and gives them back. */
export const mgrShader = {
  setGray(sprite: Sprite): void {
    sprite.gray = true;
  },
  setNormal(sprite: Sprite): void {
    sprite.gray = false;
  },
};
