import { Label } from '@/engine';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { chance: 'He dreams other numbers each night.' };

async function buyTicket(player: LevelPlayer, digits: number[]): Promise<void> {
  const { walk, sees, wait, tap, until, level } = player;
  await walk('right', () => sees('vLotteryTicketDialog'));
  await wait(0.6);
  for (const digit of digits) await tap(`CC_node${digit}`);
  await until(() => !level.controls.isHeld, 'the draw is over');
}

/** Goes to bed, and reads each number as it passes the middle of the dream. */
async function dream({ walk, sees, until, find, level }: LevelPlayer): Promise<number[]> {
  const god = find('CC_nodeMonster1');
  const digits = [];
  await walk('left', () => sees('CC_nodeQuiltSmall'));
  while (digits.length < 3) {
    await until(() => god.x > -300, 'a number comes');
    await until(() => god.x < -375, 'it is in the middle');
    digits.push(Number(find('CC_labelNum1').getComponent(Label)!.text));
  }
  await until(() => !level.controls.isHeld, 'he is up');
  return digits;
}

async function getUp(player: LevelPlayer, press: 'right' | 'jump'): Promise<void> {
  await player.hold(press);
  await player.wait(0.4);
  await player.letGo(press);
}

export const win: Play = async (player) => {
  await getUp(player, 'jump');
  await buyTicket(player, [6, 6, 6]);
  await buyTicket(player, await dream(player));
};

/** He misremembers the first dream, whose numbers are then used up. */
export const winAfterTheSecondDream: Play = async (player) => {
  await getUp(player, 'right');
  await buyTicket(player, [6, 6, 6]);
  const [first, ...rest] = await dream(player);
  await buyTicket(player, [(first % 6) + 1, ...rest]);
  if (player.isOver()) throw new Error('The wrong numbers have won.');
  await buyTicket(player, await dream(player));
};
