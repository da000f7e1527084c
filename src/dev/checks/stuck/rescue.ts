import type { Dice } from '@/play/Dice';
import { MOVES } from '@/play/handOut';
import type { Play, PlayFile } from '@/play/play';
import { waysTo } from '@/play/playFiles';
import type { Attempt } from './Attempt';
import { forgive, type Meddle, meddled } from './meddle';
import { romp, type Taste } from './whims';

/** Seconds for a try to win, and for the random moves after it. */
const TIME = { win: 200, romp: 25 };
/** What is touched and tried after each try to win. */
const ROMPS: Taste[] = ['all', 'touches', 'touches', 'all', 'touches'];
/** Moves and waits that may be in vain. */
const STEPS = new Set([...MOVES, 'until', 'landed']);

/** Whether anything still leads to an end: the ways to win, without what can't be done, or chance. */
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
    const win = tryingOn(file[ways[tries % ways.length]], isTrick);
    if (!(await attempt.play(win, TIME.win))) return true;
    if (!(await attempt.play(romp(dice, taste), TIME.romp))) return true;
    if (startX !== undefined) await attempt.walkTo(startX);
    if (attempt.end) return true;
  }
  return false;
}

/** The same way, whatever of it can't be done. */
function tryingOn(win: Play, mayRestart: boolean): Play {
  const meddle: Meddle = async ({ key, player, make }) =>
    key === 'startOver' || (key === 'restart' && !mayRestart) ? undefined : forgive(player, make);
  return (player) => win(meddled(player, meddle, STEPS));
}
