import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { chance: 'Junk and coins land where they like.' };

const sow = ({ drag }: LevelPlayer, coin: string) => drag(coin, 'CC_nodeShuBox');

export const win: Play = async (player) => {
  const { tap, wait, rub, walk } = player;
  await sow(player, 'CC_nodeQian2');

  await tap('CC_nodeRole');
  await wait(0.7);
  await tap('CC_nodeQian1');
  await wait(0.6);
  await sow(player, 'CC_nodeQian1');

  for (let things = 0; things < 5; things++) {
    await tap('CC_nodeLaJiTong');
    await wait(1.1);
  }
  await sow(player, 'CC_nodeQian3');

  await tap('CC_nodeShu');
  await tap('CC_nodeYuanBao');
  await wait(0.4);
  await sow(player, 'CC_nodeYuanBao');

  await wait(0.6);
  await rub('CC_nodeShu', 3);
  await wait(1.1);
  await walk('right');
};

/** He walks past the loose coins. Gold he can't resist, and what is saved can't be sown. */
export const winAfterSavingTooEarly: Play = async (player) => {
  await player.tap('CC_nodeShu');
  await player.tap('CC_nodeYuanBao');
  await player.wait(0.4);
  await player.walk('right', 'CC_nodeDoorEnd');
  await player.startOver();
  await player.walk('right', 'CC_nodeDoorEnd');
  await player.walk('left', -440);
  await win(player);
};
