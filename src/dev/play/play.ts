import { app } from '@/engine';
import { DialogBase } from '@/framework';
import type { vGameScene } from '@/level/scene/vGameScene';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { findStage } from './findStage';
import type { NextFrame } from './Hands';
import { type Control, LevelPlayer } from './LevelPlayer';

/** The moves of a player, written like a walkthrough. A level's file `mapNNN.play.ts` exports `win`, and `lose` where that is a joke of its own. */
export type Play = (player: LevelPlayer) => Promise<void>;

export interface Outcome {
  level: string;
  end: 'won' | 'lost' | 'stuck';
  /** Seconds of play. */
  seconds: number;
  /** What went wrong, when the play did not end as it should. */
  fault: string;
}

/** Frames until the buttons have popped in and the player has seen what there is. */
const FIRST_LOOK = 66;

/** Seconds that a level has to end after the last move. */
const PATIENCE = 12;

/** Opens a level in the real game scene and plays it to its end. */
export async function playLevel(
  level: string,
  moves: Play,
  nextFrame: NextFrame,
  control: Control = 'keys',
): Promise<Outcome> {
  let end: Outcome['end'] = 'stuck';
  const finish = (how: Outcome['end']) => () => {
    if (end === 'stuck') end = how;
  };
  const owner = {};
  app.events.on('GAME_END', finish('won'), owner);
  app.events.on('GAME_DEAD', finish('lost'), owner);
  const started = app.time;
  let fault = '';
  try {
    await enter(level, nextFrame);
    const player = new LevelPlayer(nextFrame, currentScene, control, () => end !== 'stuck');
    await moves(player);
    await player.until(() => end !== 'stuck', 'the end of the level', PATIENCE);
  } catch (error) {
    if (end === 'stuck') fault = String(error);
  }
  app.events.off('GAME_END', undefined, owner);
  app.events.off('GAME_DEAD', undefined, owner);
  return { level, end, seconds: app.time - started, fault };
}

const currentScene = () => mgrDirector.getSceneRoot().children.at(-1) as vGameScene | undefined;

/** Opens the level as the chooser would, and gives the player a moment to look at it. */
async function enter(level: string, nextFrame: NextFrame): Promise<void> {
  mgrDirector.removeCurScene();
  mgrDirector.enterScene('vGameScene', findStage(level));
  await waitFor(nextFrame, 'the level', () => currentScene()?._map?.isResourceLoaded());
  for (let i = 0; i < FIRST_LOOK; i++) await nextFrame();
  for (const dialog of mgrDirector.getUIRoot().children) {
    if (dialog instanceof DialogBase) dialog.closeDialog(true);
  }
}

async function waitFor(nextFrame: NextFrame, what: string, isSo: () => unknown): Promise<void> {
  for (let frames = 0; frames < 600; frames++) {
    if (isSo()) return;
    await nextFrame();
  }
  throw new Error(`Waited in vain for ${what}.`);
}
