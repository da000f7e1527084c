import { isSpeaking } from '@/level/kit';
import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, wait, hero }) => {
  await wait(1);
  await drag('CC_spriteStop', hero);
  await walk('right');
};

export const winAfterAPause: Play = async (player) => {
  const { tap, wait, until, find, hero } = player;
  await wait(1);
  await tap('CC_spriteStop');
  await wait(1);
  await tap(find('vGamePauseDialog').find('CC_buttonClose')!);
  await until(() => isSpeaking(hero), 'he wonders about the bars');
  await win(player);
};

export const loseByALeap: Play = async ({ walk, leap }) => {
  await walk('right', -215);
  await leap('right', 2);
};
