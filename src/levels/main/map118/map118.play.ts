import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const pullThePlug = ({ drag }: LevelPlayer) => drag('CC_nodePaiPai1', { x: 60, y: -110 });

export const win: Play = async (player) => {
  await pullThePlug(player);
  await player.drag('CC_nodeNet', 'CC_nodeDongArea');
  await player.wait(5);
};

/** The first throw hangs too high. The second one reaches down to the rim, and there is still time for it. */
export const winAtTheSecondThrow: Play = async (player) => {
  await pullThePlug(player);
  await player.drag('CC_nodeNet', { x: 20, y: -90 });
  await player.wait(1.3);
  await player.drag('CC_nodeNet', { x: 20, y: -155 });
  await player.wait(5);
};

/** Hook and net catch nobody, and the net doesn't stay over a drain that is shut. Pulled too late, it is empty. */
export const winAfterEveryWrongWay: Play = async (player) => {
  const { act, drag, find, hold, letGo, until, wait } = player;
  await act();
  await wait(2);
  await hold('left');
  await until(() => find('CC_nodeRoleTemp').x < -360, 'the hook hangs over a furball');
  await letGo('left');
  await act();
  await until(() => find('CC_nodeMonster1').x > -200, 'he dodges the hook');
  await wait(2.2);
  await drag('CC_nodeNet', 'CC_nodeMonster3');
  await until(() => find('CC_nodeMonster3').x < 200, 'he dodges the net');
  await wait(1.2);
  await drag('CC_nodeNet', 'CC_nodeDongArea');
  await wait(1.2);
  await pullThePlug(player);
  await until(() => find('CC_nodeMonster3').scale === 0, 'they are down the drain');
  await drag('CC_nodeNet', 'CC_nodeDongArea');
  await wait(2);
  await player.startOver();
  await win(player);
};
