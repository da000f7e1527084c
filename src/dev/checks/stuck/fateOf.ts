import { app } from '@/engine';
import { Dice } from '@/play/Dice';
import type { Stage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import type { Play, PlayFile } from '@/play/play';
import { waysTo } from '@/play/playFiles';
import { traceMove } from '../Check';
import { controlsOf } from '../playthroughs';
import { Attempt, heroOf } from './Attempt';
import { lapseOf } from './lapses';
import { meddled } from './meddle';
import { isSaved, type Wreck } from './rescue';
import { whyHeld } from './whyHeld';

/** Seconds of an attempt in which something goes wrong, and of waiting for pads to move a hero again. */
const TIME = { attempt: 60, patience: 30 };
/** Moves told of the attempt before he got stuck. */
const LAST_MOVES = 6;

export interface Setting {
  stage: Stage;
  file: PlayFile;
  /** Moves of its win. */
  count: number;
  /** Whom a pad moves is taken to be free. */
  onlyLocks?: boolean;
  trace?: boolean;
}

export interface Fate {
  /** How the attempt has ended, `free` if it still could, or `stuck`. */
  end: string;
  /** Who got stuck, where, and after what. */
  words: string;
}

/** Lets somebody go wrong in a way that the seed tells, and then tries whether anything helps; each rescue differs. */
export async function fateOf(setting: Setting, seed: number, rescue = 0): Promise<Fate> {
  const { stage, file, count, onlyLocks, trace } = setting;
  const dice = new Dice('stuck', stage.name, seed);
  const controls = controlsOf(stage);
  const hasPads = controls.includes('pads');
  const wreck: Wreck = { file, way: dice.pick(waysTo('win', file)), made: 0 };
  const counted: Play = (player) =>
    file[wreck.way](
      meddled(player, ({ index, make }) => {
        wreck.made = index + 1;
        return make();
      }),
    );
  const lapse = lapseOf(dice, counted, count, hasPads);
  if (trace) console.log(`  seed ${seed}, one who ${lapse.words}`);

  const moves: string[] = [];
  const onMove = (words: string) => {
    moves.push(`${app.time.toFixed(1)} ${words}`);
    if (trace) traceMove(words);
  };
  const who = { control: dice.pick(controls), terms: file.terms, onMove };
  const attempt = new Attempt(stage, await newGame({ seed }), who, seed);
  const begin: Play = (player) => {
    if (hasPads) wreck.startX = heroOf()?.node.x;
    return lapse.moves(player);
  };

  const follow = async (): Promise<Fate> => {
    if (!(await attempt.play(begin, TIME.attempt))) return { end: attempt.end, words: '' };
    const last = moves.slice(-LAST_MOVES).join('; ');
    const isHeld = hasPads && !(await attempt.canMove());
    if (attempt.end || (onlyLocks && !isHeld)) return { end: attempt.end || 'free', words: '' };
    const held = `${isHeld ? 'no pad moves him, ' : ''}${whyHeld()}`;
    if (isHeld) await attempt.watch(TIME.patience);
    if (attempt.end) return { end: attempt.end, words: '' };
    const isFree = await isSaved(attempt, new Dice(seed, rescue), wreck);
    return isFree
      ? { end: 'free', words: '' }
      : { end: 'stuck', words: `one who ${lapse.words}: ${held}\nlast: ${last}` };
  };
  return follow().finally(() => attempt.leave());
}
