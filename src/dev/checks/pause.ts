import { app } from '@/engine';
import type { HudScene } from '@/level/scene/HudScene';
import { Dice } from '@/play/Dice';
import { findStage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import { currentScene, openDialogs } from '@/play/openStage';
import { playFileOf } from '@/play/playFiles';
import { playStage } from '@/play/playStage';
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

const isOver = () => (currentScene() as Partial<HudScene<object>>).bOver;

/** On his way to the win the player leaves the game for a minute, wherever he is just then, and finds all as it was. */
export const pause: Check = {
  async run(place, { seed }) {
    const stage = findStage(place);
    const { win, terms } = await playFileOf(stage);
    const { host, players, nextFrame, pass } = await newGame({ seed });
    const dice = new Dice(place, seed);
    const moved = new Set<string>();
    let [left, next] = [PAUSES, Number.POSITIVE_INFINITY];

    const leave = async () => {
      const began = app.time;
      const dialog = mgrDirector.openDialog('vGuideDialog')!;
      await nextFrame();
      const before = places();
      await pass(AWAY.watched);
      host.clock.advance(AWAY.more);
      await nextFrame();
      for (const [name, state] of places()) if (before.get(name) !== state) moved.add(name);
      for (const { playing, loop, clip } of players)
        if (playing && loop && clip?.path.includes('/sfx/')) moved.add(clip.path);
      dialog.closeDialog(true);
      // The player's own clock has stood still, too.
      app.time = began;
    };
    const frame = async () => {
      await nextFrame();
      if (app.time < next || openDialogs().length || isOver()) return;
      next = left-- > 1 ? app.time + dice.between(...GAP) : Number.POSITIVE_INFINITY;
      await leave();
    };
    const onBegin = () => void (next = app.time + dice.between(0, GAP[0]));
    const outcome = await playStage(stage, win, frame, { seed, terms, onBegin });
    const why = [
      whyFailed(outcome, 'won'),
      moved.size && `moved meanwhile: ${[...moved].slice(0, 5).join(', ')}`,
    ].filter(Boolean);
    const text = [`pause: ${PAUSES - left} minutes away`, ...why].join('\n');
    return [{ passed: !why.length, text, seconds: outcome.seconds }];
  },
};
