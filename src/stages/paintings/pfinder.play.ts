/*
 * Wins a painting stage as a player would: it swipes each target into view, then taps it or, in
 * the difficulty mode, drags the prop named after it there, and at last waits for the win.
 */
import type { Node } from '@/engine';
import { GameModel, Tools } from '@/framework';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';
import type { PaintingLevel } from './kit/PaintingLevel';
import { placeShowing } from './kit/panning';

/** The longest swipe, and how near is near enough; a shorter swipe might be taken for a tap. In pixels. */
const SWIPE = { x: 420, y: 170 };
const NEAR = 24;

export const win: Play = async (player) => {
  const { tap, drag, wait, until, stage } = player;
  // The clouds part.
  await wait(2.6);
  for (const { node } of (player.level as PaintingLevel).getTargets()) {
    await panTo(player, node);
    if (stage.gameModel === GameModel.DIFFICULTY) await drag(`for_${node.name}`, node);
    else await tap(node);
    await wait(0.5);
  }
  await until(player.isOver, 'the win', 2);
};

/**
 * What is left is measured anew before each swipe: 1000 pixels to the right take 420, 420 and 160.
 * A goal that the picture can't reach would keep this looping.
 */
async function panTo({ level, touch }: LevelPlayer, target: Node): Promise<void> {
  const picture = (level as PaintingLevel).nodePicture;
  const goal = placeShowing(picture, target);
  while (Tools.pDistance(picture, goal) > NEAR) {
    const finger = await touch({ x: 0, y: 30 });
    const x = Tools.clamp(goal.x - picture.x, -SWIPE.x, SWIPE.x);
    const y = Tools.clamp(goal.y - picture.y, -SWIPE.y, SWIPE.y);
    await finger.moveBy(x, y, 0.25);
    await finger.lift();
  }
}
