import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const THE_SEA = { x: -60, y: -160 };

/** The bridge gives way, and he walks on along whatever is below it. */
async function fallAndWalk({ walk, wait, hero }: LevelPlayer, to: number): Promise<void> {
  await walk('right', () => hero.y < -40);
  await wait(0.8);
  await walk('right', to);
}

export const win: Play = async (player) => {
  await player.drag('CC_nodeGlue', THE_SEA);
  await fallAndWalk(player, 207);
  await player.leap('right');
  await player.walk('right');
};

export const winByRain: Play = async (player) => {
  const { drag, jump, landed, leap, tap, wait, walk } = player;
  await tap('CC_nodeCloud');
  await wait(0.3);
  await drag('CC_nodeHammer', 'CC_nodeCloud');
  await wait(1.3);
  await drag('CC_nodeCloud', THE_SEA);
  await wait(0.8);
  await fallAndWalk(player, 217);
  await drag('CC_nodeCloud', { x: 217, y: 120 });
  await wait(2.2);
  await jump();
  await landed();
  await leap('right');
  await walk('right');
};

/** The sea has run off, and the cloud is let go where it was. */
export const winByRainAfterTheEbb: Play = async (player) => {
  const { drag, jump, landed, leap, wait } = player;
  await drag('CC_nodeHammer', 'CC_nodeCloud');
  await wait(1.3);
  await drag('CC_nodeHammer', 'CC_nodeBreakGround');
  await wait(1.5);
  await drag('CC_nodeCloud', { x: 217, y: -100 });
  await wait(2.5);
  await fallAndWalk(player, 217);
  await jump();
  await landed();
  await leap('right');
  await player.walk('right');
};

/** The hole alone leaves him on the bed; glue still helps him out. */
export const winFromTheBed: Play = async (player) => {
  const { drag, jump, landed, leap, wait, walk } = player;
  await drag('CC_nodeHammer', 'CC_nodeBreakGround');
  await wait(1.5);
  await fallAndWalk(player, 217);
  await leap('right');
  await drag('CC_nodeGlue', THE_SEA);
  await jump();
  await landed();
  await leap('right');
  await walk('right');
};

export const loseOnTheBridge: Play = async ({ walk }) => {
  await walk('right');
};

export const loseOnTheGluedBridge: Play = async ({ drag, until, sees, walk }) => {
  await drag('CC_nodeGlue', { x: 0, y: -20 });
  await until(() => sees('CC_nodeBridgeFix'), 'the bridge is glued');
  await walk('right');
};
