import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';
import { HintLine } from './kit/Hint';
import type { LineLevel } from './kit/LineLevel';
import { PhysicLine } from './kit/PhysicLine';
import { type Point, toVec } from './kit/points';

/** Waits until there is a blank surface, and draws one stroke through points of the level. */
export async function drawLine(player: LevelPlayer, ...points: Point[]): Promise<void> {
  const isBlank = ({ node, bEnd, bResting }: PhysicLine) =>
    node.activeInScene && !bEnd && !bResting;
  await player.until(
    () => player.scene.getComponentsInChildren(PhysicLine).some(isBlank),
    'a surface',
  );
  await player.draw(points.map(toVec));
}

const hintsOf = ({ level }: LevelPlayer) => level.getComponentsInChildren(HintLine);

/** Draws the first stroke of the level's hint, or with 1 its second. */
export const drawHint = (player: LevelPlayer, index = 0): Promise<void> =>
  drawLine(player, ...hintsOf(player)[index].points.map(({ x, y }): Point => [x, y]));

/** Starts the level with a stroke that helps nobody. */
export const drawDot: Play = (player) => drawLine(player, [490, 150]);

/** The hint is the solution. */
export const win: Play = async (player) => {
  for (const index of hintsOf(player).keys()) await drawHint(player, index);
};

/** For so long, or until the win, nobody says that it has come to nothing. */
export async function waitInHope(player: LevelPlayer, seconds: number): Promise<void> {
  await player.wait(seconds);
  if ((player.level as LineLevel).bMissTold) throw new Error('He has been given up.');
}

/** Waits until somebody says that it has come to nothing. */
export const hearOfLoss = (player: LevelPlayer, within: number): Promise<void> =>
  player.until(
    () => (player.level as LineLevel).secondsLost > 0,
    'he is told to start over',
    within,
  );

/** Lets the time pass that he gets who could still be saved by another stroke. */
export const drawNoMore: Play = ({ wait }) => wait(90);

export const lose: Play = async (player) => {
  await drawDot(player);
  await drawNoMore(player);
};
