import type { Node } from '@/engine';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** Degrees that the gun swings on while a finger comes down and goes up. */
const LEAD = 5;

/** Waits until the gun is about to point at it, and fires. */
async function fireAt({ find, until, tap, wait }: LevelPlayer, target: Node): Promise<void> {
  const gun = find('CC_nodeGun');
  const aim = (Math.atan2(target.y - gun.y, target.x - gun.x) * 180) / Math.PI;
  let before = gun.angle;
  const isNear = () => {
    const swing = Math.sign(gun.angle - before);
    before = gun.angle;
    return swing !== 0 && Math.abs(gun.angle + swing * LEAD - aim) < 1.5;
  };
  await until(isNear, 'the gun points at it');
  await tap('CC_buttonFire');
  await wait(0.8);
}

export const win: Play = async (player) => {
  const { walk, sees, find, findAll, drag, wait } = player;
  await walk('right', () => sees('CC_buttonFire'));
  await wait(0.4);
  const isStuck = () => findAll('shot').some(({ width }) => width > 100);
  while (sees('qiqiu')) await fireAt(player, findAll('qiqiu')[0]);
  while (!isStuck()) await fireAt(player, find('CC_nodeMonster'));
  await wait(0.5);
  await drag(findAll('shot').at(-1)!, { x: -110, y: 20 });
  while (sees('CC_nodeMonster')) await fireAt(player, find('CC_nodeMonster'));
  await walk('right');
};
