import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function beChallenged({ walk, until, sees, wait }: LevelPlayer): Promise<void> {
  await walk('right', () => sees('CC_nodeLight'));
  await until(() => sees('CC_buttonOk'), 'she asks');
  await wait(0.7);
}

const pullGlasses = ({ drag }: LevelPlayer) => drag('CC_nodeMoJing', { x: 280, y: 60 });
const shineOnHer = ({ drag }: LevelPlayer) => drag('CC_nodeLight', { x: 210, y: 60 });

export const win: Play = async (player) => {
  await beChallenged(player);
  await pullGlasses(player);
  await shineOnHer(player);
  await player.walk('right');
};

export const winLightFirst: Play = async (player) => {
  await beChallenged(player);
  await shineOnHer(player);
  await pullGlasses(player);
  await player.walk('right');
};

export const loseRefusing: Play = async (player) => {
  await beChallenged(player);
  await player.tap('CC_buttonNo');
};

export const loseTheDuel: Play = async (player) => {
  await beChallenged(player);
  await player.tap('CC_buttonOk');
};
