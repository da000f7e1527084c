import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { chance: 'A plate holds one to three pieces.' };

const turnTheBelt = ({ drag }: LevelPlayer) => drag({ x: -460, y: -24 }, { x: -180, y: -24 });

async function sitDown({ walk, act }: LevelPlayer): Promise<void> {
  await walk('right', -280);
  await act();
}

export const win: Play = async (player) => {
  await sitDown(player);
  await turnTheBelt(player);
  await player.tap('CC_nodeFoodMachine');
  await player.wait(9);
};

/** In the dark he feeds the others until one of them is replaced, and never gets a piece. */
export const loseOutOfPatience: Play = async (player) => {
  const { tap, wait, act, walk, findAll } = player;
  await sitDown(player);
  await tap('CC_nodeSwitchSprite');
  for (let plate = 0; plate < 3; plate++) {
    await tap('CC_nodeFoodMachine');
    await wait(3.05);
  }
  await player.until(() => findAll('nodeFeiDie').length > 0, 'a saucer brings a new diner', 1);
  await wait(5);
  await act();
  await wait(0.2);
  await walk('right');
};

/** A broken machine gives nothing, and its belt doesn't turn. */
export const strandWithTheMachineBroken: Play = async (player) => {
  const { tap, until, sees } = player;
  await sitDown(player);
  for (let taps = 0; taps < 6; taps++) await tap('CC_nodeFoodMachine');
  await until(() => !sees('nodeFoodMachineDoor'), 'the machine is broken');
  await turnTheBelt(player);
};

/** It breaks when the belt runs his way: the last plate still comes round. */
export const winWithTheLastPlate: Play = async (player) => {
  await sitDown(player);
  await turnTheBelt(player);
  for (let taps = 0; taps < 6; taps++) await player.tap('CC_nodeFoodMachine');
  await player.wait(9);
};
