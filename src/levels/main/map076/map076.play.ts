import type { Play } from '@/play/play';

const smash =
  (crates: number): Play =>
  async ({ drag, wait, findAll }) => {
    for (let i = 0; i < crates; i++) {
      const [crate] = findAll('box');
      await drag(crate, { x: crate.x, y: 100 });
      await wait(1.4);
    }
  };

const butt: Play = async ({ walk, jump }) => {
  await walk('right', -295);
  await jump();
};

export const win: Play = async (player) => {
  const { until, find, walk, wait } = player;
  await smash(3)(player);
  await butt(player);
  await until(() => !find('CC_nodeRows').active, 'the rows clear', 4);
  await walk('right', 'CC_nodeKey');
  await wait(0.5);
  await walk('right');
};

/** A long piece that comes first clears nothing. */
export const winAfterAnEarlyLongPiece: Play = async (player) => {
  const { wait, until, find, startOver } = player;
  await butt(player);
  await wait(2);
  await smash(3)(player);
  await until(() => find('CC_nodeBlock101').activeInScene, 'the rows stay', 0.1);
  await startOver();
  await win(player);
};

export const loseUnderAPiece: Play = async (player) => {
  await player.walk('right', -150);
  await smash(1)(player);
};

/** The fourth crate takes the floor, and the key with it. */
export const strandWithoutAFloor: Play = smash(4);

/** Who walks on falls in. */
export const loseInThePit: Play = async (player) => {
  await smash(4)(player);
  await butt(player);
  await player.wait(3);
  await player.walk('right');
};
