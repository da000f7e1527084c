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

/** The point stabs nothing from below, but the cone is still there to be stood under the safe. */
export const winAfterAWrongStab: Play = async (player) => {
  const { drag, wait, until, find, walk } = player;
  await butt(player);
  await drag('tip', { x: 100, y: 140 });
  await until(() => find('CC_luZhang').active, 'the point lifts its crate');
  await wait(0.6);
  await drag('CC_luZhang', SAFE);
  await wait(0.6);
  const [cone, safe] = [find('CC_luZhang'), find(SAFE)];
  await until(() => Math.abs(cone.x - safe.x) > 80, 'it slips off', 0);
  await drag(SAFE, { x: cone.x, y: 0 });
  await wait(0.6);
  await drag(SAFE, { x: safe.x + 90, y: safe.y });
  await until(() => find('CC_nodeKey').active, 'the key flies out', 3);
  await walk('right');
};
