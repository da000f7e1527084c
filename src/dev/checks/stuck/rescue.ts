import type { Dice } from '@/play/Dice';
import type { Target } from '@/play/Hands';
import { MOVES } from '@/play/handOut';
import type { LevelPlayer, Side } from '@/play/LevelPlayer';
import type { PlayFile } from '@/play/play';
import { waysTo } from '@/play/playFiles';
import type { Attempt } from './Attempt';
import { forgive, type Meddle, type Move, meddled } from './meddle';
import { romp } from './wander';
import type { Taste } from './whims';

/** Seconds for a try to win, and for the random moves after it. */
const TIME = { win: 200, romp: 25 };
/** What is touched and tried after each try to win. */
const ROMPS: Taste[] = ['all', 'touches', 'touches', 'all', 'touches'];
/** Moves and waits that may be in vain. */
const STEPS = new Set([...MOVES, 'until', 'landed']);

/** Where somebody has gone wrong. */
export interface Wreck {
  file: PlayFile;
  /** The way to win that he was on, and how many moves of it he has made. */
  way: `win${string}`;
  made: number;
  /** Where in the level he began, if he walks. */
  startX?: number;
}

/** Whether anything still leads to an end: the ways to win, as far as they can be gone, or chance. */
export async function isSaved(attempt: Attempt, dice: Dice, wreck: Wreck): Promise<boolean> {
  const { file, way, made, startX } = wreck;
  // The button would get him out of everything.
  const mayRestart = String(file.win).includes('restart');
  const go = (way: Wreck['way'], from: number, detour?: Detour) => {
    const meddle: Meddle = async (move) => {
      const { key, index, player, make } = move;
      if (index < from || key === 'startOver' || (key === 'restart' && !mayRestart)) return;
      return forgive(player, detour ? () => detour(move) : make);
    };
    return attempt.play((player) => file[way](meddled(guessing(player), meddle, STEPS)), TIME.win);
  };

  // He goes on where he left off, or makes his last move once more.
  for (const from of [made, made - 1]) if (from > 0 && !(await go(way, from))) return true;
  const ways = waysTo('win', file);
  for (const [tries, taste] of ROMPS.entries()) {
    const detour = [undefined, comeBack, turnRound][tries % 3];
    if (!(await go(ways[tries % ways.length], 0, detour))) return true;
    if (!(await attempt.play(romp(dice, taste), TIME.romp))) return true;
    if (startX !== undefined) await attempt.walkTo(startX);
    if (attempt.end) return true;
  }
  return false;
}

/** Where things were that are gone is asked only for moves that are left out, or in vain. */
const guessing = (player: LevelPlayer): LevelPlayer =>
  new Proxy(player, {
    get(_, key) {
      const member = Reflect.get(player, key);
      if (key !== 'placeOf') return member;
      return (target: Target) => {
        try {
          return player.placeOf(target);
        } catch {
          return { x: 0, y: 0 };
        }
      };
    },
  });

/** How a move is made by somebody who isn't where the way supposes him to be. */
type Detour = (move: Move) => Promise<unknown>;

/** He may have got past the place to which he should go. */
async function comeBack({ key, args, player, make }: Move): Promise<unknown> {
  const [side, goal] = args as [Side, unknown];
  const result = await make();
  if (key !== 'walk' || typeof goal !== 'number') return result;
  if (Math.abs(player.hero.x - goal) > 20) await player.walk(otherThan(side), goal);
  return result;
}

/** The way out may even lie behind him. */
async function turnRound(move: Move): Promise<unknown> {
  const [side, goal] = move.args as [Side, unknown];
  if (move.key !== 'walk' || goal) return comeBack(move);
  return move.make().catch(() => move.player.walk(otherThan(side)));
}

const otherThan = (side: Side): Side => (side === 'right' ? 'left' : 'right');
