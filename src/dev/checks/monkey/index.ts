import { app } from '@/engine';
import { Dice } from '@/play/Dice';
import { findStage } from '@/play/findStage';
import { type Game, newGame, SHAPES } from '@/play/newGame';
import { currentScene } from '@/play/openStage';
import { playFileOf } from '@/play/playFiles';
import { playStage } from '@/play/playStage';
import { mgrStage } from '@/player/progress/mgrStage';
import { stages } from '@/player/progress/stages';
import { type Check, tell } from '../Check';
import { openView, VIEWS } from '../views';
import { Visit } from './Visit';

/** Gestures in one visit. */
const GESTURES = { stage: 100, hub: 800, dialog: 15 };
const RATES = [60, 60, 60, 30, 30, 30, 144];

type Tour = (visit: Visit, dice: Dice, game: Game) => Promise<void>;

const TOURS: Record<string, Tour> = {
  /** As a newcomer finds it, or somebody who has come far. */
  async hub(visit, dice, game) {
    const passed = dice.pick([0, 3, 36, mgrStage.getCurMaxStageId() - 1]);
    for (let stageId = 1; stageId <= passed; stageId++) mgrStage.passStage(stageId);
    if (passed > 3) for (const kind of Object.values(stages)) kind.unlockAllStage();
    // Half of the buttons lead into a stage, which has visits of its own.
    for (let left = GESTURES.hub; left > 0; left -= 40) {
      await openView('vHubScene', game);
      await visit.romp(40, () => true);
      await visit.checkWayOn();
      await visit.leave();
    }
  },

  /** Those too that chance would seldom come to. */
  async dialogs(visit, _dice, game) {
    for (const dialog of VIEWS.filter((name) => name.endsWith('Dialog'))) {
      await openView('vHubScene', game);
      await openView(dialog, game);
      await visit.romp(GESTURES.dialog, () => true);
      await visit.checkWayOn();
      await visit.leave();
    }
  },
};

/** Chance alone seldom gets deep into a level: its playthrough leads a part of the way, with the monkey on its back. */
const tourOfStage =
  (place: string): Tour =>
  async (visit, dice) => {
    const stage = findStage(place);
    const { win, terms } = await playFileOf(stage);
    const lead = dice.pick([0, dice.between(0, 10), dice.between(0, 30)]);
    const nuisance = dice.pick([0, 0.01, 0.04]);
    const nextFrame = () => {
      if (dice.next() < nuisance) visit.paws.act();
      return visit.frame();
    };
    await playStage(stage, win, nextFrame, { terms, stays: lead });
    const level = currentScene()?._map?.name;
    // After a win the monkey may come into the next level, which has terms and a tour of its own.
    const mayHeroLeave = () => !!terms?.leavesTheScreen || currentScene()?._map?.name !== level;
    await visit.romp(GESTURES.stage, mayHeroLeave);
    await visit.checkWayOn();
    await visit.leave();
  };

/** Random input must break nothing. A visit is one new game and one seed. */
export const monkey: Check = {
  others: Object.keys(TOURS),

  async run(place, { seed: firstSeed, isShort, runs = isShort ? 1 : 10, trace }) {
    const seedOf = new Map<string, number>();
    let seconds = 0;
    for (let seed = firstSeed; seed < firstSeed + runs; seed++) {
      const dice = new Dice('monkey', place, seed);
      const game = await newGame({ seed, rate: dice.pick(RATES), shape: dice.pick(SHAPES) });
      const visit = new Visit(game, dice, trace ? tell : () => {});
      await (TOURS[place] ?? tourOfStage(place))(visit, dice, game).finally(() => visit.end());
      for (const finding of visit.findings) if (!seedOf.has(finding)) seedOf.set(finding, seed);
      seconds += app.time;
    }
    const findings = [...seedOf].map(
      ([finding, seed]) =>
        `${finding}\n  npm run monkey ${place} -- --seed ${seed} --runs 1 --trace`,
    );
    const text = findings.join('\n') || `nothing in ${runs} visit(s)`;
    return [{ passed: !findings.length, text: `monkey: ${text}`, seconds }];
  },
};
