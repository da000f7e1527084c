import { GameHero } from '@/level/hero/GameHero';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const darkness = ({ find }: LevelPlayer) => find('CC_nodeNight').opacity;

/** Walks by day, and puts a finger on the hero at dusk. */
async function walkTillDusk(player: LevelPlayer) {
  const { hold, until, walk, touch, hero } = player;
  await hold('right');
  await until(() => darkness(player) === 0, 'it is day');
  await walk('right', () => darkness(player) > 20);
  return touch(hero);
}

export const win: Play = async (player) => {
  const { until, isOver } = player;
  while (!isOver()) {
    const finger = await walkTillDusk(player);
    await until(() => darkness(player) === 255, 'it is night');
    await until(() => darkness(player) < 255, 'day breaks');
    await finger.lift();
  }
};

export const lose: Play = async ({ walk }) => {
  await walk('right');
};

export const loseByLettingGo: Play = async (player) => {
  const { until, wait, find, isOver } = player;
  await until(() => darkness(player) === 255, 'it is night');
  const finger = await walkTillDusk(player);
  await until(() => find('CC_nodeMonsters').active, 'the ghosts are out');
  await wait(1);
  if (isOver() || player.hero.getComponent(GameHero)!.bHelpless) throw new Error('Seen too soon.');
  await finger.lift();
};

export const loseBehindCrate: Play = async ({ drag, walk }) => {
  await drag('box', { x: 40, y: -40 });
  await walk('right', 40);
};
