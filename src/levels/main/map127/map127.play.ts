import type { Node } from '@/engine';
import { Purse } from '@/level/kit/counter';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { chance: 'The monster throws his ingot where he likes.' };

const coinsOf = ({ find }: LevelPlayer) => find('CC_nodeMoney').getComponent(Purse)!.curMoneyCount;

const goTo = ({ walk, hero }: LevelPlayer, x: number) => walk(hero.x < x ? 'right' : 'left', x);

async function buy(player: LevelPlayer, ware: string): Promise<void> {
  await goTo(player, -150);
  await player.wait(0.5);
  await player.tap(player.find(ware).parent as Node);
  await player.wait(1.2);
}

async function playFlute({ act, wait }: LevelPlayer): Promise<void> {
  await act();
  await wait(1.1);
}

async function wishFor({ rub, wait, tap }: LevelPlayer, wish: string): Promise<void> {
  await rub('CC_nodeHuGood');
  await wait(1);
  await tap(wish);
  await wait(1.2);
}

/** Straight up onto what is there, and on from it. */
async function climbFrom(player: LevelPlayer, x: number): Promise<void> {
  await goTo(player, x);
  await player.jump();
  await player.wait(1.3);
  await player.leap('right');
  await player.walk('right');
}

export const win: Play = async (player) => {
  const { walk, wait, findAll } = player;
  await buy(player, 'CC_nodeDiZi');
  await walk('right', -30);
  await goTo(player, -140);
  await playFlute(player);
  await wait(2.5);
  const [ingot] = findAll('CC_nodeYuanBao');
  if (ingot) await walk(ingot.x > player.hero.x ? 'right' : 'left', () => coinsOf(player) >= 100);
  await buy(player, 'CC_nodeHuGood');
  await goTo(player, 0);
  for (let i = 0; i < 4; i++) await playFlute(player);
  await climbFrom(player, 205);
};

/** He wishes for the block from where it falls, and needs it all the same. */
export const winByTheBlock: Play = async (player) => {
  await buy(player, 'CC_nodeHuGood');
  await goTo(player, 285);
  await wishFor(player, 'CC_nodeTZ');
  await goTo(player, 190);
  await player.leap('right', 0.6);
  await player.wait(0.6);
  await player.leap('right');
  await player.walk('right');
};

export const winByTheCarpet: Play = async (player) => {
  await buy(player, 'CC_nodeHuGood');
  while (coinsOf(player) < 9999) await wishFor(player, 'CC_nodeYB');
  await buy(player, 'CC_nodeTanZi');
  await climbFrom(player, 215);
};
