import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const wakeHer = ({ walk, level }: LevelPlayer) =>
  walk('right', () => level.controls.isLocked('right'));

export const win: Play = async (player) => {
  const { drag, until, level, touch, find, wait } = player;
  await drag('CC_nodeBall', { x: 295, y: -90 });
  await wakeHer(player);
  await until(() => !level.controls.isLocked('right'), 'she trips');
  await wait(1.5);
  const finger = await touch('CC_nodeBeiZi');
  await finger.moveTo({ x: find('CC_nodeGirlRole').x, y: -85 });
  await finger.rub(6);
  await finger.lift();
};

export const loseOverTheBall: Play = wakeHer;

export const loseByThePainting: Play = async ({ tap, wait }) => {
  await tap('CC_nodeGuiZi');
  await tap('CC_nodeShu');
  await wait(1);
  await tap('CC_nodeWarning');
  await wait(1);
  await tap('CC_nodeBiHua');
};
