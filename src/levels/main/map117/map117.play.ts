/*
 * Plays the level to its win in three ways, all ending in one shared routine that fetches the hoe
 * and digs up the weeds from left to right. One run taps the hoe's button in a rush, and another
 * first pulls, burns, cuts and mows the weeds and waits until they have grown back.
 */
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';
import { Weed } from './Weed';

const NUMBERS = [1, 2, 3, 4, 5];

async function digAll(player: LevelPlayer, bHurried = false): Promise<void> {
  const { drag, hero, walk, act, wait, find } = player;
  await drag('CC_nodeHoe', hero);
  await wait(0.4);
  for (const weed of NUMBERS.map((number) => find(`CC_nodeGrass${number}`))) {
    const isDugUp = () => weed.getComponent(Weed)!.isDugUp;
    // A blow strikes each weed that the hoe reaches, so an earlier one may have dug this one up
    // already.
    if (isDugUp()) continue;
    await walk('right', weed.x - 90);
    do await act('CC_buttonHoe');
    while (bHurried && !isDugUp());
    await wait(0.7);
  }
}

export const win: Play = (player) => digAll(player);

/** The hoe comes down even if its button is tapped again every 0.3 s. */
export const winInAHurry: Play = (player) => digAll(player, true);

/** Pulled, burnt, cut and mown, they all come back. */
export const winAfterAllElse: Play = async (player) => {
  const { tap, drag, rub, walk, act, wait, until, find } = player;
  const leaves = (number: number) => find(`CC_nodeGrass${number}`).find('top')!;
  const isGone = (number: number, how: string) => until(() => leaves(number).scale < 0.5, how, 4);
  await drag(leaves(5), { x: 330, y: 40 });
  await isGone(5, 'it is pulled off');
  await rub('CC_nodeFireFriction');
  await drag('CC_nodeFire', { x: -105, y: 100 }, { x: 160, y: 100 });
  await isGone(3, 'it is burnt');
  await tap('CC_nodeSickle');
  await wait(0.4);
  await walk('right', -90);
  await act('CC_buttonSickle');
  await isGone(1, 'it is cut');
  await wait(0.2);
  await walk('left', -200);
  await tap('CC_nodeMachine');
  await wait(0.4);
  await walk('right', 150);
  await isGone(4, 'it is mown');
  // Leads the mower to the left of the first weed, at -10, since its touch cuts them.
  await walk('left', -150);
  await until(() => NUMBERS.every((number) => leaves(number).scale === 1), 'all have grown back');
  await digAll(player);
};
