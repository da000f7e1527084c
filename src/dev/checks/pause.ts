import { Bubble } from '@/level/kit/speech/Bubble';
import { wordsOf } from '@/level/kit/speech/Line';
import type { HudScene } from '@/level/scene/HudScene';
import { StageClock } from '@/level/stageTime';
import { Dice } from '@/play/Dice';
import { findStage } from '@/play/findStage';
import { type Game, newGame } from '@/play/newGame';
import { currentScene, openDialogs } from '@/play/openStage';
import { playFileOf } from '@/play/playFiles';
import { FIRST_LOOK, playStage } from '@/play/playStage';
import { whyFailed } from '@/play/tryPlay';
import { mgrDirector } from '@/shell/director/mgrDirector';
import type { Check } from './Check';

/** Seconds from one pause to the next, and how many there are. */
const GAP = [0.2, 4] as const;
const PAUSES = 5;
/** Seconds for which the player is away: those that he watches, and those that pass by the clock alone. */
const AWAY = { watched: 5, more: 60 };

/** Where everything in the stage is. */
function places(): Map<string, string> {
  const found = new Map<string, string>();
  currentScene()!.walk(({ name, x, y, angle, opacity, active }) => {
    found.set(`${name} #${found.size}`, [x, y, angle, opacity, active].join(' '));
  });
  return found;
}

/** He plays: he hasn't just come in, nor reads anything, nor is on his way out. */
function isPlaying(): boolean {
  const scene = currentScene() as HudScene<object> | undefined;
  if (!scene || scene.atRest || scene.bOver || openDialogs().length) return false;
  return (scene.getComponent(StageClock)?.age ?? 0) >= FIRST_LOOK;
}

/** Leaves the game for a minute. Gives what has moved or made a noise meanwhile. */
async function leave({ host, players, nextFrame, pass }: Game): Promise<string[]> {
  const dialog = mgrDirector.openDialog('vGuideDialog')!;
  await nextFrame();
  const before = places();
  await pass(AWAY.watched);
  host.clock.advance(AWAY.more);
  await nextFrame();
  const moved = [...places()].filter(([name, state]) => before.get(name) !== state);
  const loops = players.filter(({ playing, loop }) => playing && loop);
  const noises = loops.flatMap(({ clip }) => (clip?.path.includes('/sfx/') ? clip.path : []));
  dialog.closeDialog(true);
  return [...moved.map(([name]) => name), ...noises];
}

/** Plays the win and listens to what is said. Who stays plays on where the other one leaves the game. */
async function playOnce(place: string, seed: number, stays: boolean) {
  const stage = findStage(place);
  const { win, terms } = await playFileOf(stage);
  const game = await newGame({ seed });
  const dice = new Dice(place, seed);
  const [said, moved] = [new Set<string>(), new Set<string>()];
  let [count, next, frames] = [0, Number.POSITIVE_INFINITY, 0];
  // To the last digit the same for both: bees fly another way for less.
  const now = () => frames / 60;

  const frame = async () => {
    // Whoever jumps while he walks has pressed both keys by then.
    await new Promise(setImmediate);
    await game.nextFrame();
    frames++;
    for (const { line } of currentScene()?.getComponentsInChildren(Bubble) ?? [])
      said.add(wordsOf(line));
    if (count === PAUSES || now() < next || !isPlaying()) return;
    next = now() + dice.between(...GAP);
    for (const name of stays ? [] : await leave(game)) moved.add(name);
    // Dialogs draw lots, too: from here on both have the same luck again.
    game.host.reseed(seed + ++count);
  };
  const onBegin = () => void (next = now() + dice.between(0, GAP[0]));
  const outcome = await playStage(stage, win, frame, { seed, terms, now, onBegin });
  return { outcome, said, moved, count };
}

/** On his way to the win the player leaves the game for a minute, wherever he is just then, and finds all as it was. */
export const pause: Check = {
  async run(place, { seed }) {
    const usual = await playOnce(place, seed, true);
    const { outcome, said, moved, count } = await playOnce(place, seed, false);
    const odd = [...said].filter((words) => !usual.said.has(words));
    const why = [
      whyFailed(outcome, 'won'),
      moved.size && `moved meanwhile: ${[...moved].slice(0, 5).join(', ')}`,
      odd.length && `said only with pauses: ${odd.join(' / ')}`,
    ].filter(Boolean);
    const text = [`pause: ${count} minutes away`, ...why].join('\n');
    return [{ passed: !why.length, text, seconds: outcome.seconds }];
  },
};
