import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const SAFE = 'CC_nodeBaoXianXiang';

async function butt({ walk, jump, until, sees, wait }: LevelPlayer): Promise<void> {
  await walk('left', -280);
  await jump();
  await until(() => sees(SAFE) && !sees('CC_nodeKey'), 'a safe comes out, and no key', 1);
  await wait(0.6);
}

async function drill(
  player: LevelPlayer,
  x: number,
  swipe: number,
  dropsFrom: number,
): Promise<void> {
  const { drag, touch, wait, until, sees, find } = player;
  await drag('box', { x, y: 100 });
  await until(() => sees('CC_luZhang'), 'the cone is out');
  await wait(0.6);
  await drag(SAFE, { x, y: dropsFrom });
  await wait(0.5);
  const finger = await touch(SAFE);
  await finger.moveBy(swipe, 0);
  await finger.lift();
  await until(() => find('CC_nodeKey').active, 'the key flies out', 3);
}

export const win: Play = async (player) => {
  await butt(player);
  await drill(player, -20, 90, -60);
  await player.walk('right');
};

/** A fall doesn't open the safe, but may end on the cone. At the edge of the screen the key flies inwards. */
export const winAtTheEdge: Play = async (player) => {
  await butt(player);
  await player.drag(SAFE, { x: -100, y: 150 });
  await player.wait(1);
  await drill(player, 440, -90, 120);
  await player.walk('right');
};
