/*
 * Scripts two wins for map051, which both open the tap and then walk right across the filled pool.
 */
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function openTap({ touch, tap, wait, scene }: LevelPlayer): Promise<void> {
  const thumb = await touch(scene.nodeTouchRight);
  // The tap lies behind the right pad, so the pad has to be dragged aside first.
  await thumb.moveBy(70, 0, 0.15);
  await thumb.lift();
  await wait(0.5);
  await tap('CC_nodeWaterBegin');
  // Gives the water time to rise before he walks.
  await wait(1.6);
}

export const win: Play = async (player) => {
  await openTap(player);
  await player.walk('right');
};

/** Who has jumped in is lifted out by the water. */
export const winFromThePool: Play = async (player) => {
  await player.walk('right', 0);
  await player.leap('right');
  await openTap(player);
  await player.walk('right');
};
