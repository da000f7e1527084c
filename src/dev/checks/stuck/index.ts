import { app } from '@/engine';
import { Dice } from '@/play/Dice';
import { findStage, type Stage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import type { Play, PlayFile } from '@/play/play';
import { playFileOf, waysTo } from '@/play/playFiles';
import { type Check, traceMove } from '../Check';
import { controlsOf } from '../playthroughs';
import { Attempt, heroOf } from './Attempt';
import { lapseOf } from './lapses';
import { type Meddle, meddled } from './meddle';
import { isSaved } from './rescue';
import { whyHeld } from './whyHeld';

/** Seconds of an attempt in which something goes wrong, and of waiting for pads to move a hero again. */
const TIME = { attempt: 60, patience: 30 };
/** Moves told of the attempt before he got stuck. */
const LAST_MOVES = 6;
/** How often the same attempt has to end in nothing, whatever is tried after it. */
const RESCUES = 3;

interface Setting {
  stage: Stage;
  file: PlayFile;
  /** Moves of its win. */
  count: number;
  /** Whether a pad moves the hero when the stage begins. */
  bWalks: boolean;
  /** Who can move is taken to be free, which takes a tenth of the time. */
  isShort?: boolean;
  trace?: boolean;
}

interface Fate {
  /** How the attempt has ended; `free` when it could still be. */
  end: string;
  /** What holds him. */
  words: string;
}

/** Plays the win as it is meant, and tries the pads. */
async function study(stage: Stage, file: PlayFile): Promise<Pick<Setting, 'count' | 'bWalks'>> {
  let count = 0;
  const counting: Meddle = ({ make }) => {
    count++;
    return make();
  };
  const { terms } = file;
  const win = new Attempt(stage, await newGame(), { terms });
  await win.play((player) => file.win(meddled(player, counting)), TIME.attempt * 10);
  win.leave();
  if (!controlsOf(stage).includes('pads')) return { count, bWalks: false };
  const walk = new Attempt(stage, await newGame(), {});
  await walk.play(async () => {}, 0);
  const bWalks = await walk.canMove();
  walk.leave();
  return { count, bWalks };
}

async function tryLapse(setting: Setting, seed: number, rescue: number): Promise<Fate> {
  const { stage, file, count, bWalks, isShort, trace } = setting;
  const dice = new Dice('stuck', stage.name, seed);
  const controls = controlsOf(stage);
  const hasPads = controls.includes('pads');
  const { words, moves } = lapseOf(dice, file[dice.pick(waysTo('win', file))], count, hasPads);
  const recent: string[] = [];
  const onMove = (move: string) => {
    recent.push(`${app.time.toFixed(1)} ${move}`);
    if (trace) traceMove(move);
  };
  if (trace) console.log(`  seed ${seed}, one who ${words}`);

  const who = { control: dice.pick(controls), terms: file.terms, onMove };
  const attempt = new Attempt(stage, await newGame({ seed }), who, seed);
  let startX: number | undefined;
  const begin: Play = (player) => {
    startX = hasPads ? heroOf()?.node.x : undefined;
    return moves(player);
  };
  const fate = async (): Promise<Fate> => {
    if (!(await attempt.play(begin, TIME.attempt))) return { end: attempt.end, words };
    const last = recent.slice(-LAST_MOVES).join('; ');
    const isHeld = bWalks && !(await attempt.canMove());
    if (attempt.end) return { end: attempt.end, words };
    if (isShort && !isHeld) return { end: 'free', words };
    const told = `one who ${words}: ${isHeld ? 'no pad moves him, ' : ''}${whyHeld()}\nlast: ${last}`;
    if (isHeld) await attempt.watch(TIME.patience);
    const isFree = attempt.end || (await isSaved(attempt, file, new Dice(seed, rescue), startX));
    return isFree ? { end: 'free', words } : { end: 'stuck', words: told };
  };
  return fate().finally(() => attempt.leave());
}

/** Whoever has done something wrong must be able to go on, or lose, or be told to start over. */
export const stuck: Check = {
  async run(place, { seed: firstSeed, isShort, runs = isShort ? 1 : 12, trace }) {
    const stage = findStage(place);
    const file = await playFileOf(stage);
    const setting = { stage, file, isShort, trace, ...(await study(stage, file)) };
    const tally: Record<string, number> = {};
    const findings: string[] = [];
    let seconds = 0;
    for (let seed = firstSeed; seed < firstSeed + runs; seed++) {
      let fate: Fate = { end: 'stuck', words: '' };
      for (let rescue = 0; rescue < RESCUES && fate.end === 'stuck'; rescue++) {
        fate = await tryLapse(setting, seed, rescue);
        seconds += app.time;
      }
      tally[fate.end] = (tally[fate.end] ?? 0) + 1;
      if (fate.end !== 'stuck') continue;
      const command = `npm run play ${place} -- --stuck --seed ${seed} --runs 1 --trace`;
      findings.push(`${fate.words}\n  ${command}`);
    }
    const ends = Object.entries(tally).map(([end, count]) => `${count} ${end}`);
    const text = [`stuck: of ${runs} attempts ${ends.join(', ')}`, ...findings].join('\n');
    return [{ passed: !findings.length, text, seconds }];
  },
};
