/*
 * Opens the ordinary painting stages on each screen shape and checks that a finger can reach their
 * targets. The picture is placed by `placeShowing` for one target at a time, and whatever takes a
 * touch near its corners is compared with what should.
 */
import { expect, test } from 'vitest';
import { GameModel } from '@/framework';
import { offScreenBy, spotOf, takerAt } from '@/play/aim';
import { findStage, findStages } from '@/play/findStage';
import { newGame, SHAPES } from '@/play/newGame';
import { currentScene, openDialogs, openStage } from '@/play/openStage';
import { GameTaskTarget } from './kit/GameTaskTarget';
import type { PaintingLevel } from './kit/PaintingLevel';
import { placeShowing } from './kit/panning';

test.each(SHAPES)('every patch comes clear of panel, buttons and others: %o', async (shape) => {
  await newGame();
  // The riddles have the highest panel.
  const stages = findStages('pfinder').filter(({ gameModel }) => gameModel === GameModel.ORDINARY);
  for (const { name } of stages) {
    const { pass } = await newGame({ shape });
    openStage(findStage(name));
    await pass(1);
    for (const dialog of openDialogs()) dialog.closeDialog(true);
    const picture = (currentScene()!._map as PaintingLevel).nodePicture;
    for (const { node, gameModel, taskId } of picture.getComponentsInChildren(GameTaskTarget)) {
      picture.position = placeShowing(picture, node);
      // Four points, 5% inside the edges, so a sliver of the rim may be covered.
      const corners = [0.05, 0.95].flatMap((x) => [0.05, 0.95].map((y) => spotOf(node, x, y)));
      // A place takes no touches: there the finger meets the painting.
      const taker = gameModel === GameModel.DIFFICULTY ? picture : node;
      // Keeps the failing corners themselves, so a failed check shows where the target is covered
      // or off the screen.
      const hidden = corners.filter((corner) => offScreenBy(corner) || takerAt(corner) !== taker);
      expect(hidden, `${name}: mode ${gameModel}, task ${taskId}`).toEqual([]);
    }
  }
});
