import { app, assets, input } from '@/engine';
import { loadView } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Dice } from './Dice';
import type { Stage } from './findStage';
import { Hands, type Manner, type NextFrame } from './Hands';
import { handOut } from './handOut';
import { type Control, LevelPlayer } from './LevelPlayer';
import { isOpen, openDialogs, openStage } from './openStage';
import type { Play, Terms } from './play';
import { type End, Referee } from './Referee';

/** Who plays. */
export interface Who {
  control?: Control;
  /** Of his fingers' and his mind's whims. */
  seed?: number;
  isSloppy?: boolean;
  terms?: Terms;
  /** His own clock, if he leaves the game at times. */
  now?: Manner['now'];
  /** Seconds from his first look after which he leaves. */
  stays?: number;
  /** Hears when he has had his first look, and of every move. */
  onBegin?(): void;
  onMove?(words: string): void;
}

export interface Outcome {
  /** Who is told that only a new attempt helps, and has nothing left to do, is stranded. */
  end: End | 'stranded' | 'stuck';
  /** Seconds from the first look to the end. */
  seconds: number;
  /** What went wrong, before the end or after it. */
  fault: string;
  lastMove: string;
}

const FINGERS: Record<Control, number> = { keys: 1, pads: 2 };
/** Pixels by which a finger misses, at least and at most. */
const MISS = { steady: [1, 3], sloppy: [1, 12] } as const;
/** Seconds before each move of a sloppy player. */
const HESITATION = [0.1, 0.3] as const;

/** Seconds: until the buttons have popped in and the player has seen what there is. */
export const FIRST_LOOK = 1.1;
/** Seconds that a level has to end after the last move, and a play after the end of the level. */
const PATIENCE = 12;
/** Seconds after which a play is taken to go round in circles, unless it is told how long to go on. */
const LONGEST = 600;

/** Opens a stage in its real scene, unless he has another way to `arrive` there, and plays it to its end. */
export async function playStage(
  stage: Stage,
  moves: Play,
  nextFrame: NextFrame,
  who: Who = {},
  arrive = enter,
): Promise<Outcome> {
  const { control = 'keys', seed = 1, isSloppy = false, terms, now, stays = LONGEST } = who;
  const referee = new Referee(stage);
  const dice = new Dice(stage.name, seed);
  const [least, most] = MISS[isSloppy ? 'sloppy' : 'steady'];
  const fingers = terms?.fingers?.[control] ?? FINGERS[control];
  let [began, leaves, fault, lastMove] = [app.time, Infinity, '', ''];

  const frame = () => {
    if (app.time >= Math.min(leaves, referee.endTime + PATIENCE)) {
      throw new Error('His time is up.');
    }
    return referee.watch(() => nextFrame().then(() => assets.whenIdle()));
  };
  const manner = { fingers, isMouse: control === 'keys', now, miss: () => dice.way(least, most) };
  const player = new LevelPlayer(frame, stage, control, manner, referee);
  const beforeMove = async (words: string) => {
    if (isSloppy) await player.wait(dice.between(...HESITATION));
    if (referee.end) return;
    lastMove = words;
    who.onMove?.(words);
  };

  try {
    await arrive(stage, frame);
    began = app.time;
    leaves = began + stays;
    who.onBegin?.();
    await moves(handOut(player, beforeMove));
    referee.hasPlayEnded = true;
    await player.wait(PATIENCE);
    if (!referee.end && !referee.isHopeless) {
      throw new Error(`Waited ${PATIENCE} s in vain for the end of the level.`);
    }
  } catch (error) {
    fault = error instanceof Error ? error.message : String(error);
  }
  referee.leave();
  input.releaseAll();
  const seconds = Math.min(app.time, referee.endTime) - began;
  const end = referee.end ?? (referee.hasPlayEnded && referee.isHopeless ? 'stranded' : 'stuck');
  return { end, seconds, fault: referee.foul || fault, lastMove };
}

/** Opens the stage, gives the player a moment to look at it, and puts away what explains it. */
export async function enter(stage: Stage, nextFrame: NextFrame): Promise<void> {
  const { until, wait } = new Hands(nextFrame, () => app.scene);
  await loadView(stage.scene);
  mgrDirector.removeCurScene();
  openStage(stage);
  await until(() => isOpen(stage), `${stage.name} opens`, 10);
  await wait(FIRST_LOOK);
  for (const dialog of openDialogs()) dialog.closeDialog(true);
}
