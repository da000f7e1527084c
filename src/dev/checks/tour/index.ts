/*
 * Wins the stages of both worlds and of each kind in HUB_BUTTONS, variants left out, with one
 * saved game, and sums that up in a single verdict. Tour decides which button leads to the next
 * stage, while Tourist does the tapping, paying and playing. The order matters, because each part
 * builds on what the earlier ones have stored: the normal world, then the mirror, then the secret
 * room, then the other kinds. Whatever throws on the way ends the visit.
 */
import { StageType } from '@/framework';
import { climbTitleOf } from '@/meta/choosers/climbTitles';
import { allStages, type KindName, type Stage } from '@/play/findStage';
import { stages } from '@/player/progress/stages';
import { type Check, tell, type Verdict } from '../Check';
import { Tourist } from './Tourist';

/** Stages from one reload of the page to the next. */
const SITTING = 25;
/** Bytes. */
const LARGEST_RECORD = 50_000;
const END_ROOM = 'map998';
const SECRET_ROOM = 'map999';

/** The hub's button for each kind that has one, besides the two worlds. */
const HUB_BUTTONS = {
  iwanner: 'CC_buttonStageIWanner',
  line: 'CC_buttonStageLine',
  point_line: 'CC_buttonStagePointLine',
  dfinder: 'CC_buttonStageDFinder',
  pfinder: 'CC_buttonStagePFinder',
  puzzle: 'CC_buttonStagePuzzle',
  word_game: 'CC_buttonStageWordGame',
} satisfies Partial<Record<KindName, string>>;

const stagesOf = (kind: KindName) =>
  allStages().filter((stage) => stage.kind === kind && !stage.isVariant);

/** One visit through everything, from an empty record, by way of the hub, the choosers, videos and dialogs. */
export const tour: Check = {
  // Claims no stage; the one place it has is its own name, which run ignores.
  takes: () => false,
  others: ['tour'],

  async run(_place, { trace }) {
    const tourist = new Tourist();
    const onWon = trace ? (stage: Stage) => tell(stage.name) : () => {};
    try {
      return [await new Tour(tourist, onWon).go()];
    } catch (error) {
      // The first failure is all that is told, since later stages can't be reached without the
      // earlier ones.
      return [{ passed: false, text: (error as Error).message }];
    }
  },
};

class Tour {
  /**
   * Raised only once a stage has been won, so a failed one is not counted.
   */
  private _won = 0;

  constructor(
    private readonly _tourist: Tourist,
    private readonly _onWon: (stage: Stage) => void,
  ) {}

  async go(): Promise<Verdict> {
    const tourist = this._tourist;
    await this._walkBothWorlds();
    for (const kind of Object.keys(HUB_BUTTONS) as KindName[]) {
      await tourist.reload();
      await this._openChooser(kind);
      await this._winAll(stagesOf(kind));
    }
    // The reload closes the session of the last win, and leave closes the new one. Only then do
    // the seconds include both, and a complaint from either has been thrown.
    await tourist.reload();
    await tourist.leave();

    const { recordSize, seconds } = tourist;
    // Asks the progress itself, not the screen, so a stage that was won but not stored is found
    // out here.
    const forgotten = (['normal', 'mirror', ...Object.keys(HUB_BUTTONS)] as KindName[])
      .flatMap(stagesOf)
      .filter((stage) => hasEnd(stage) && !isRemembered(stage))
      .map(({ name }) => `${name} is not remembered as won`);
    // The limit itself is already too much: 49,999 bytes pass, 50,000 do not.
    const passed = !forgotten.length && recordSize < LARGEST_RECORD;
    const summary = `${this._won} stages won, and the record has ${recordSize} bytes`;
    return { passed, text: [summary, ...forgotten].join('\n'), seconds };
  }

  /** Each world's last room leads to a chooser of the other, once the mirror is paid for. */
  private async _walkBothWorlds(): Promise<void> {
    const tourist = this._tourist;
    const main = stagesOf('normal');
    await tourist.reload();
    await this._openChooser('normal');
    // The secret room is held back, as it is entered by the key after the mirror world.
    await this._winAll(main.filter(({ level }) => level !== SECRET_ROOM));

    await tourist.tap('CC_buttonStageMirror');
    // Without an offer this returns false within a moment, and the walk goes on.
    await tourist.payWithVideo();
    await this._winAll(stagesOf('mirror'));

    // The key leads straight into the room, so nothing is chosen before the win.
    await tourist.tap('CC_LLB_nodeKey');
    await this._win(main.find(({ level }) => level === SECRET_ROOM)!);
  }

  private async _openChooser(kind: KindName): Promise<void> {
    const tourist = this._tourist;
    // The two worlds have no entry in HUB_BUTTONS and share the button that begins the game.
    await tourist.tap(HUB_BUTTONS[kind as keyof typeof HUB_BUTTONS] ?? 'CC_buttonBegin');
    // The mirror lies behind the normal chooser. No video is due here, as only _comeBackTo asks
    // for this kind, after _walkBothWorlds has dealt with the offer.
    if (kind === 'mirror') await tourist.tap('CC_buttonStageMirror');
    else if (kind !== 'normal') await tourist.payWithVideo();
  }

  /** From the kind's open chooser. */
  private async _winAll(stages: Stage[]): Promise<void> {
    for (const [i, stage] of stages.entries()) {
      // Of 60 stages, number 0 is chosen, 25 and 50 follow a reload, and the rest are reached from
      // the win before. Each way must end with the stage opening, because Tourist.win only waits
      // for it.
      if (i === 0) await this._choose(stage);
      else if (i % SITTING === 0) await this._comeBackTo(stage);
      else await this._goOnTo(stage);
      await this._win(stage);
    }
  }

  private async _comeBackTo(stage: Stage): Promise<void> {
    await this._tourist.reload();
    await this._openChooser(stage.kind);
    await this._choose(stage);
  }

  /**
   * For most kinds one tap brings the next stage by itself; iwanner goes back to its chooser,
   * where the next has to be picked.
   */
  private async _goOnTo(stage: Stage): Promise<void> {
    const tourist = this._tourist;
    if (stage.kind !== 'iwanner') {
      await tourist.tap(stage.kind === 'line' ? 'CC_buttonNext' : 'CC_buttonGoOn');
      return;
    }
    await tourist.tap('CC_buttonGoOnSpecial');
    await this._choose(stage);
  }

  private async _choose({ kind, stageId }: Stage): Promise<void> {
    const tourist = this._tourist;
    if (kind !== 'iwanner') {
      await tourist.tap(kind === 'pfinder' ? 'CC_buttonLevel1' : String(stageId));
      return;
    }
    await tourist.tap(climbTitleOf(stageId)!);
    // Read after the first tap, which on a locked climb brings the offer. The video only unlocks
    // it, so the title is tapped once more.
    const isLocked = !stages[StageType.iwanner].getStageInfo(stageId).bUnlock;
    if (isLocked && (await tourist.payWithVideo())) await tourist.tap(climbTitleOf(stageId)!);
  }

  private async _win(stage: Stage): Promise<void> {
    await this._tourist.win(stage);
    this._won++;
    this._onWon(stage);
  }
}

/** The last rooms are only walked through. */
const hasEnd = ({ level }: Stage) => level !== END_ROOM && level !== 'map3998';

const isRemembered = ({ stageType, stageId }: Stage) =>
  stages[stageType].getStageInfo(stageId).bPass;
