import { type Node, worldToScreen } from '@/engine';
import { registerTouchHandler } from '@/framework';
import { mgrDirector } from '@/shell/mgrDirector';
import { mgrSound } from '@/shell/mgrSound';
import { playSpineOnce } from '@/shell/oneShots';

interface Drop {
  readonly node: Node;
  /** Counted from the middle of the screen. */
  readonly limitHeight: number;
}

/** Tells whether the player has let the thing go high enough. Until he lets go it is in his hand. */
export function watchDrops(drop: Drop, tell: (isHigh: boolean) => void): void {
  registerTouchHandler(drop.node, ({ name }) => {
    if (name === 'began') tell(false);
    if (name !== 'ended' && name !== 'cancelled') return;
    const place = mgrDirector.getRoot().convertToNodeSpaceAR(drop.node.worldPosition);
    if (place.y >= drop.limitHeight) tell(true);
  });
}

/** A thing is gone with a bang: hidden, with a puff at its middle. */
export function burst(node: Node, soundId?: number): void {
  const { x, y } = node.worldPosition;
  const middle = y + (0.5 - node.anchorY) * node.height;
  const seen = worldToScreen(node, { x, y: middle });
  node.active = false;
  playSpineOnce('ui_qiaomen', seen.x, seen.y, 1, undefined, 'qiqiu');
  if (soundId !== undefined) mgrSound.play(soundId);
}
