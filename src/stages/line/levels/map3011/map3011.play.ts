import type { Play } from '@/play/play';
import { bodyOf } from '@/stages/line/kit';
import { drawDot, drawHint, drawLine, drawNoMore, hearOfLoss } from '@/stages/line/line.play';

export const win: Play = async (player) => {
  await drawHint(player);
  await player.until(() => bodyOf(player.hero).gravityScale === 0, 'the egg floats');
  await drawHint(player, 1);
};

export const loseAfloatAboveTheDoor: Play = async (player) => {
  await drawHint(player);
  await drawNoMore(player);
};

/** Left of the rock there is no door, and nothing takes the weight off again. */
export const losePinnedDown: Play = async (player) => {
  await drawDot(player);
  await player.wait(5);
  const { x, y } = player.hero;
  const turn = (_: unknown, i: number) => [x + (i % 2 ? 80 : -80), y + 12 + 3 * i] as const;
  await drawLine(player, ...Array.from({ length: 24 }, turn));
  await hearOfLoss(player, 8);
};
