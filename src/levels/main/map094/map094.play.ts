import type { Play } from '@/play/play';
import { BUTTON_X } from './Elevator';

type Player = Parameters<Play>[0];

/** x of the call button on the wall. */
const callButton = ({ find }: Player) => find('CC_nodeDt1').x + BUTTON_X;

async function goDown({ tap, walk, until, wait, hero }: Player) {
  await tap('CC_nodeDoor1');
  await walk('right', () => hero.x > 320);
  await until(() => hero.y < -600, 'he is downstairs');
  await wait(0.3);
}

async function callAndStepIn(player: Player) {
  const { act, walk, hero, find } = player;
  const x = callButton(player);
  await walk(hero.x < x ? 'right' : 'left', x);
  await act();
  await walk('right', find('CC_nodeDt1').x - 10);
}

export const win: Play = async (player) => {
  await goDown(player);
  await callAndStepIn(player);
  await player.wait(6);
};

/** He presses where he has to stand anyway. */
export const winFromBeforeTheDoors: Play = async (player) => {
  await goDown(player);
  await player.walk('left', player.find('CC_nodeDt2').x + 15);
  await player.act();
  await player.wait(6);
};

/** The full one waits for him to get out. The empty one leaves without him when he dawdles, and comes again. */
export const winAtTheThirdTry: Play = async (player) => {
  const { wait, until, sees, find, walk, act } = player;
  await callAndStepIn(player);
  await wait(7);
  await until(() => sees('CC_nodeLightRed') && find('nodeDtLeft').x < -60, 'it stands open', 0.1);
  await goDown(player);
  await walk('left', callButton(player));
  await act();
  await walk('right', 80);
  await wait(6);
  if (player.isOver()) throw new Error('It took him along though he stood in the door.');
  await callAndStepIn(player);
  await wait(6);
};
