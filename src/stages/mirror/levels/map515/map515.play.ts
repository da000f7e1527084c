import { isSpeaking } from '@/level/kit';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function disguise({ walk, tap, jump, wait, until, find, sees }: LevelPlayer) {
  await walk('right', find('CC_nodeDoorFalse').x - 250);
  await tap('CC_nodeDoorFalse');
  await walk('right', find('CC_nodeDoorFalse').x - 40);
  await jump();
  await until(() => sees('CC_nodeRoleTempSpine'), 'he is inside');
  await wait(0.6);
}

export const win: Play = async (player) => {
  await disguise(player);
  await player.walk('right');
};

export const winAfterPausingInVain: Play = async (player) => {
  const { walk, tap, wait, until, find } = player;
  await walk('right', 300);
  await tap('CC_buttonStop');
  await wait(1);
  await tap(find('vGamePauseDialog').find('CC_buttonClose')!);
  await until(() => isSpeaking(find('CC_nodeBubble')), 'the door scoffs');
  await wait(1);
  await walk('right', 800);
  await until(() => find('CC_nodeDoorEnd').x > 950, 'the door has run on', 1);
  await win(player);
};
