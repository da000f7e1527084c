import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';
import { HintLine } from './kit/Hint';
import { PhysicLine } from './kit/PhysicLine';
import { type Point, toVec } from './kit/points';

/** Waits until there is a blank surface, and draws one stroke through points of the level. */
export async function drawLine(player: LevelPlayer, ...points: Point[]): Promise<void> {
  const isBlank = ({ node, bEnd }: PhysicLine) => node.activeInScene && !bEnd;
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

/** Lets the time pass, and that of who is still on his way then. */
export const drawNoMore: Play = ({ wait }) => wait(20);

export const lose: Play = async (player) => {
  await drawDot(player);
  await drawNoMore(player);
};
