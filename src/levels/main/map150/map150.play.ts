import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  chance: 'The wheel stops anywhere, and the fan falls to either side.',
};

async function winBothPrizes({ jump, sees, until, wait, walk }: LevelPlayer): Promise<void> {
  await walk('right', -430);
  for (const prize of ['CC_nodeShip', 'CC_nodeFan']) {
    await jump();
    await until(() => sees(prize), `the wheel gives ${prize}`);
  }
  await wait(0.6);
}

async function bumpAgainAndAgain({ hold, letGo, frame, now, sees }: LevelPlayer): Promise<void> {
  const end = now() + 10;
  while (!sees('CC_nodeBoxSmoke') && now() < end) {
    await hold('jump');
    await frame();
    await letGo('jump');
    await frame();
  }
}

async function sail({ act, walk, until, hero, wait }: LevelPlayer): Promise<void> {
  await walk('right', 200);
  await act();
  await wait(1);
  await until(() => hero.parent?.name !== 'CC_nodeShip', 'the trip is over');
  await wait(0.5);
}

async function makeWind(player: LevelPlayer): Promise<void> {
  const { drag, sees, until, wait } = player;
  await drag('CC_nodeFan', { x: 40, y: 215 });
  await until(() => sees('CC_nodeFanLeaf'), 'the fan has lost its blades');
  await wait(0.4);
  await drag('CC_nodeFanLeaf', 'CC_nodeWheelBox');
  await wait(0.4);
  await bumpAgainAndAgain(player);
}

export const win: Play = async (player) => {
  await winBothPrizes(player);
  await makeWind(player);
  await player.walk('right', 290);
  await player.leap('right');
  await sail(player);
  await player.walk('right');
};

/** Dropped from low, the fan stays whole; carried, it bursts and the wave drives him back. */
export const winAfterTheFanBurst: Play = async (player) => {
  const { drag, find, until, wait } = player;
  await winBothPrizes(player);
  await drag('CC_nodeFan', { x: -200, y: 60 });
  await wait(1.2);
  await player.walk('right', () => player.hero.find('CC_nodeFan'));
  await wait(0.4);
  await sail(player);
  await until(() => find('CC_nodeShip').x < 200 && player.sees('broken'), 'he is back', 1);
  await player.startOver();
  await win(player);
};

/** The block invites to jump on and on, and the wheel breaks loose before it has given anything. */
export const strandBumpingOnAndOn: Play = async (player) => {
  await player.walk('right', -430);
  await bumpAgainAndAgain(player);
};

/** The boat can't carry the fan by itself. */
export const strandWithTheFanInTheRiver: Play = async (player) => {
  await winBothPrizes(player);
  await player.drag('CC_nodeFan', { x: 268, y: -60 });
};

/** A wheel that breaks loose without blades makes no wind, and he says so. */
export const winAfterTheWrongOrder: Play = async (player) => {
  await winBothPrizes(player);
  await bumpAgainAndAgain(player);
  await player.startOver();
  await win(player);
};

export const loseInTheRiver: Play = async ({ walk }) => {
  await walk('right');
};
