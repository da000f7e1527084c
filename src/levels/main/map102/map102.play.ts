import { Purse } from '@/level/kit/counter';
import type { Play } from '@/play/play';

export const win: Play = async ({ walk, find, act, wait }) => {
  await walk('right', find('CC_nodeArea0').x - 30);
  await act();
  await wait(2.4);
  await walk('right');
};

/** A stone is cleaned once too often and sold for little; the key stays under its glass, also for who jumps at it. */
export const winAfterHaggling: Play = async (player) => {
  const { walk, leap, find, act, tap, wait, until, sees } = player;
  await walk('right', find('CC_nodeArea1').x);
  await act();
  await wait(1.6);
  for (let i = 0; i < 4; i++) {
    await tap('CC_buttonClear');
    await wait(0.5);
  }
  await tap('CC_buttonSell');
  await until(() => find('CC_nodeMoney').getComponent(Purse)!.curMoneyCount > 0, 'he is paid');
  await walk('right', find('CC_nodeStand').x - 60);
  await leap('right');
  await wait(1.5);
  await until(() => sees('CC_nodeKey') && sees('CC_labelKeyPrice'), 'the key is still for sale');
  await walk('left', 500);
  await win(player);
};
