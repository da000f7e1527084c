import type { Dice } from '@/play/Dice';
import type { Side } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';
import { forgive } from './meddle';
import { type Taste, whimOf } from './whims';

/** Does as he likes, so many times or for as long as he may. */
export const romp =
  (dice: Dice, taste: Taste, times = Number.POSITIVE_INFINITY): Play =>
  async (player) => {
    for (let left = times; left > 0 && !player.isOver(); left--) {
      await forgive(player, () => whimOf(dice, taste).once(player, dice));
      await player.wait(dice.pick([0.05, 0.1, 0.3, 0.6]));
    }
  };

/** Goes in small steps, so that he stops in every place, at the very edges, too. */
export const tiptoe =
  (dice: Dice, steps: number): Play =>
  async ({ hold, letGo, wait, jump, isOver }) => {
    let side: Side = dice.next() < 0.8 ? 'right' : 'left';
    const pace = dice.pick([0.02, 0.05, 0.1]);
    const rest = dice.pick([0.02, 0.1, 0.4]);
    for (let left = steps; left > 0 && !isOver(); left--) {
      await hold(side);
      await wait(pace + dice.between(0, 0.04));
      await letGo(side);
      await wait(rest);
      if (dice.next() < 0.02) side = side === 'right' ? 'left' : 'right';
      if (dice.next() < 0.03) await jump();
    }
  };
