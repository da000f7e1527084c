import { AppEvent, app, Label, type Node } from '@/engine';
import { bestSpotOf, takerAt, whyMissed, whyUnseen } from '@/play/aim';
import type { Stage } from '@/play/findStage';
import { Hands } from '@/play/Hands';
import { type Game, newGame } from '@/play/newGame';
import { currentScene, isOpen, openDialogs } from '@/play/openStage';
import { playFileOf } from '@/play/playFiles';
import { FIRST_LOOK, playStage } from '@/play/playStage';
import { whyFailed } from '@/play/tryPlay';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Seconds: that he looks at a button before he taps it, and that he waits for one before he puts a dialog away. */
const GLANCE = 0.6;
const PATIENCE = 3;
/** Seconds within which a video is over, and a stage has opened. */
const LONGEST_WAIT = 12;
/** What puts a dialog away, whichever it has. */
const WAYS_OUT = ['穿上', '使用', 'CC_buttonClose', 'CC_LLT_buttonClose'];

/** One player with one saved game, who goes nowhere but by the game's own buttons. */
export class Tourist {
  /** Of all his sessions. */
  seconds = 0;
  private _game!: Game;
  private readonly _hands = new Hands(
    () => this._game.nextFrame(),
    () => app.scene,
  );

  /** Bytes of the largest thing that the game has stored. */
  get recordSize(): number {
    const texts = [...this._game.host.storage.texts.values()];
    return Math.max(...texts.map((text) => new TextEncoder().encode(text).length));
  }

  /** Opens the page, with whatever he has left in it, and stands in the hub. */
  async reload(): Promise<void> {
    if (this._game) await this.leave();
    this._game = await newGame({ before: this._game?.host });
    mgrSdk.onLoadingComplete();
    mgrDirector.enterScene('vHubScene');
  }

  /** Enjoys his win, closes the page, and says what the game has complained of. */
  async leave(): Promise<void> {
    await this._hands.wait(PATIENCE);
    app.events.emit(AppEvent.hidden);
    this.seconds += app.time;
    const [complaint] = this._game.host.complaints;
    if (complaint) throw new Error(complaint);
  }

  /** Whether a thing with this name or text can be tapped, now or within a moment. */
  async canTap(what: string, seconds = PATIENCE): Promise<boolean> {
    for (const end = app.time + seconds; !reachable(what) && app.time < end; ) {
      await this._hands.wait(0.1);
    }
    return !!reachable(what);
  }

  /** What has come between him and it, he puts away. */
  async tap(what: string): Promise<void> {
    for (const end = app.time + LONGEST_WAIT; app.time < end; ) {
      if (await this.canTap(what)) {
        await this._hands.wait(GLANCE);
        const button = reachable(what);
        if (button) return this._hands.tap(button);
      } else await this._putAway();
    }
    throw new Error(`Nothing leads to "${what}" in ${whereIsHe()}.`);
  }

  /** Takes the offer that is open, if there is one. */
  async payWithVideo(): Promise<boolean> {
    if (!(await this.canTap('CC_buttonAd', 1))) return false;
    await this.tap('CC_buttonAd');
    const hasVideo = () => this._hands.sees('vCountdownVideo');
    await this._hands.until(hasVideo, 'the video begins', PATIENCE);
    await this._hands.until(() => !hasVideo(), 'the video ends', LONGEST_WAIT);
    return true;
  }

  /** The stage has to come by itself, from his last tap. */
  async win(stage: Stage): Promise<void> {
    const { win, terms } = await playFileOf(stage);
    // With the chance that its playthrough is proved on.
    this._game.host.reseed(1);
    const arrive = () => this._arrive(stage);
    const outcome = await playStage(stage, win, this._game.nextFrame, { terms }, arrive);
    const why = whyFailed(outcome, 'won') || this._game.host.complaints[0];
    if (why) throw new Error(`${stage.name}: ${why}, in ${whereIsHe()}`);
  }

  private async _arrive(stage: Stage): Promise<void> {
    const isThere = () => {
      const { stageId, gameModel } = (currentScene()?.context ?? {}) as Partial<Stage>;
      return isOpen(stage) && stageId === stage.stageId && gameModel === stage.gameModel;
    };
    // A present may come between.
    for (const end = app.time + PATIENCE; !isThere() && app.time < end; ) {
      if (this._hands.sees('vGotPartDialog')) await this._putAway();
      else await this._hands.wait(0.1);
    }
    await this._hands.until(isThere, `${stage.name} opens`, LONGEST_WAIT);
    await this._hands.wait(FIRST_LOOK);
    for (const end = app.time + LONGEST_WAIT; openDialogs().length && app.time < end; ) {
      await this._putAway();
    }
  }

  private async _putAway(): Promise<void> {
    const dialog = openDialogs().at(-1);
    const button = dialog && WAYS_OUT.map((way) => reachable(way, dialog)).find(Boolean);
    if (button) await this._hands.tap(button);
    await this._hands.wait(0.3);
  }
}

/** Of several, the one that is read first. */
function reachable(what: string, within: Node = app.scene): Node | undefined {
  const found: Node[] = [];
  within.walk((node) => {
    const isIt = node.name === what || node.getComponent(Label)?.text === what;
    if (isIt && !whyUnseen(node) && isUnderFinger(node)) found.push(node);
  });
  return found.sort((a, b) => b.worldPosition.y - a.worldPosition.y)[0];
}

/** A finger on it gets at it, at a part of it, or at the button that it is written on. */
function isUnderFinger(node: Node): boolean {
  const spot = bestSpotOf(node);
  const taker = takerAt(spot);
  if (!taker || whyMissed(node, spot)) return false;
  return taker === node || taker.isDescendantOf(node) || node.isDescendantOf(taker);
}

const whereIsHe = () => [currentScene(), ...openDialogs()].map((view) => view?.name).join(' + ');
