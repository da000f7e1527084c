import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function borrow({ drag, wait, placeOf, hero }: LevelPlayer, balloon: string) {
  const { x, y } = placeOf(hero);
  await drag(balloon, { x, y: y + 110 });
  await wait(0.5);
}

async function takeOff(player: LevelPlayer) {
  const { tap, wait, until, hero } = player;
  await wait(2);
  for (const balloon of ['CC_nodeBallon1', 'CC_nodeBallon3']) {
    await tap(balloon);
    await wait(1);
    await borrow(player, balloon);
  }
  await until(() => hero.y > 700, 'he is on the screen above');
  await wait(4);
}

export const win: Play = async (player) => {
  await takeOff(player);
  await player.walk('right');
};

export const winAfterTryingToBurstThem: Play = async (player) => {
  const { tap, wait, walk, until, hero } = player;
  await wait(2);
  await tap('CC_nodeBallon2');
  await wait(1);
  await borrow(player, 'CC_nodeBallon2');
  await wait(2);
  await borrow(player, 'CC_nodeBallon1');
  await until(() => hero.y > 700, 'a large and a small one carry him up');
  await wait(4);
  await walk('right');
};

export const loseByLettingGo: Play = async (player) => {
  await takeOff(player);
  for (const balloon of ['CC_nodeBallon3', 'CC_nodeBallon1']) {
    if (player.hero.y > 700) await player.drag(balloon, { x: 0, y: 200 });
  }
};

/** Not even from the very edge. */
export const loseLeapingForTheDoor: Play = async ({ wait, walk, leap }) => {
  await wait(2);
  await walk('right', -185);
  await leap('right', 3);
};
