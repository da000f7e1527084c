/*
 * Plays a tangle to its win by swapping balls into their solved places, from the start or after
 * the easier button was used. Solutions name places by the balls that first lay there, so those
 * places are noted before anything moves and kept per level.
 */
import type { Vec2 } from '@/engine';
import { Tools } from '@/framework';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TangleLevel } from './kit/TangleLevel';
import { SOLUTIONS } from './solutions';

export const win: Play = (player) => untangle(player, solvedPlaces(player));

export const winMadeEasier: Play = async (player) => {
  // Has to come before the tap, which moves the balls away from the places that the solution
  // refers to.
  const places = solvedPlaces(player);
  if (player.sees('CC_buttonSubDif')) await player.tap('CC_buttonSubDif');
  await untangle(player, places);
};

/** Where the balls of a level lay when somebody first looked at it, before any had moved. */
const firstPlaces = new WeakMap<object, Vec2[]>();

function solvedPlaces({ level, stage }: LevelPlayer): Vec2[] {
  const { mapId, mapName } = mgrCfg.get_from_stage_pointline_db(stage.stageId)!;
  const places =
    firstPlaces.get(level) ?? (level as TangleLevel).allPoints.map(({ x, y }) => ({ x, y }));
  firstPlaces.set(level, places);
  // Drawn maps are listed by number; levels without one are listed by name.
  return SOLUTIONS[mapId || mapName].map((ball) => places[ball]);
}

/** Each ball in turn swaps with the one that lies in its place. */
async function untangle(player: LevelPlayer, places: Vec2[]): Promise<void> {
  const level = player.level as TangleLevel;
  // A ball still selected would swap with the first one tapped, so it is tapped once more to let
  // it go.
  if (level.selectNode) await player.tap(level.selectNode);
  for (const [i, ball] of level.allPoints.entries()) {
    // The places differ, so a ball that has reached its own is not fetched away by a later swap.
    const other = level.allPoints.find((each) => Tools.pDistance(each, places[i]) < 1)!;
    if (other === ball || level._bGameSuc) continue;
    await player.tap(ball);
    await player.tap(other);
    await player.until(() => !level._bSwaping, 'the two have swapped');
  }
  await player.until(player.isOver, 'the win', 2);
}
