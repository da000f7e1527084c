import type { Play } from '@/play/play';

type Player = Parameters<Play>[0];

async function goDown({ tap, walk, until, wait, hero }: Player) {
  await tap('CC_nodeDoor1');
  await walk('right', () => hero.x > 320);
  await until(() => hero.y < -600, 'he is downstairs');
  await wait(0.3);
}

async function callAndStay({ act, walk, hero, find }: Player) {
  const { x } = find('CC_nodeBtnPos');
  await walk(hero.x < x ? 'right' : 'left', x);
  await act();
}

export const win: Play = async (player) => {
  await goDown(player);
  await callAndStay(player);
  await player.wait(6);
};

/** The full one waits for him to get out. The empty one leaves without him when he dawdles, and comes again. */
export const winAtTheThirdTry: Play = async (player) => {
  const { wait, until, sees, find, walk } = player;
  await callAndStay(player);
  await wait(7);
  await until(() => sees('CC_nodeLightRed') && find('nodeDtLeft').x < -60, 'it stands open', 0.1);
  await goDown(player);
  await callAndStay(player);
  await walk('left', 80);
  await wait(6);
  if (player.isOver()) throw new Error('It took him along though he stood in the door.');
  await callAndStay(player);
  await wait(6);
};
