import type { Dice } from '@/play/Dice';
import { MOVES } from '@/play/handOut';
import type { LevelPlayer, Side } from '@/play/LevelPlayer';
import type { Play, PlayFile } from '@/play/play';
import { waysTo } from '@/play/playFiles';
import type { Attempt } from './Attempt';
import { forgive, type Meddle, type Move, meddled } from './meddle';
import { romp, type Taste } from './whims';

/** Seconds for a try to win, and for the random moves after it. */
const TIME = { win: 200, romp: 25 };
/** What is touched and tried after each try to win. */
const ROMPS: Taste[] = ['all', 'touches', 'touches', 'all', 'touches'];
/** Moves and waits that may be in vain. */
const STEPS = new Set([...MOVES, 'until', 'landed']);

/** Whether anything still leads to an end: the ways to win, as far as they can be gone, or chance. */
export async function isSaved(
  attempt: Attempt,
  file: PlayFile,
  dice: Dice,
  startX?: number,
): Promise<boolean> {
  const ways = waysTo('win', file);
  // The button would get him out of everything.
  const isTrick = String(file.win).includes('restart');
  for (const [tries, taste] of ROMPS.entries()) {
    const meddle: Meddle = async (move) => {
      if (move.key === 'startOver' || (move.key === 'restart' && !isTrick)) return undefined;
      return forgive(move.player, tries % 2 ? () => turnRound(move) : move.make);
    };
    const win: Play = (player) => file[ways[tries % ways.length]](meddled(player, meddle, STEPS));
    if (!(await attempt.play(win, TIME.win))) return true;
    if (!(await attempt.play(romp(dice, taste), TIME.romp))) return true;
    if (startX !== undefined) await attempt.walkTo(startX);
    if (attempt.end) return true;
  }
  return false;
}

/** He may have got past the place to which he should go. */
async function turnRound({ key, args, player, make }: Move): Promise<unknown> {
  const [side, goal] = args as [Side, unknown];
  const other: Side = side === 'right' ? 'left' : 'right';
  if (key === 'walk' && !goal) return player.walk(other);
  const result = await make();
  if (key === 'walk' && typeof goal === 'number') await walkBack(player, other, goal);
  return result;
}

async function walkBack({ hero, walk }: LevelPlayer, side: Side, goal: number): Promise<void> {
  if (Math.abs(hero.x - goal) > 20) await walk(side, goal);
}
