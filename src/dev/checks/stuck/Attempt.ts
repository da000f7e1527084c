import { app, input } from '@/engine';
import { GameHero } from '@/level/hero/GameHero';
import { bestSpotOf, touchables } from '@/play/aim';
import type { Stage } from '@/play/findStage';
import type { Game } from '@/play/newGame';
import { currentScene, isOpen, openDialogs } from '@/play/openStage';
import type { Play } from '@/play/play';
import { enter, playStage, type Who } from '@/play/playStage';
import { Referee } from '@/play/Referee';

/** Pads and keys that may move the hero. */
const PADS = [['right'], ['left'], ['up'], ['right', 'up'], ['left', 'up'], ['down']];
/** Pixels that he has to go for a pad to have moved him. */
const STEP = 6;

export const heroOf = () => currentScene()?._map?.getComponentInChildren(GameHero) ?? null;

/** One attempt at a stage, in which players follow each other until it has an end. */
export class Attempt {
  private readonly _referee: Referee;
  private _arrive = enter;

  constructor(
    readonly stage: Stage,
    private readonly _game: Game,
    private readonly _who: Who,
    /** Each play has whims of its own. */
    private _seed = 1,
  ) {
    this._referee = new Referee(stage);
  }

  /** Why nobody is stuck in it; empty while it goes on. */
  get end(): string {
    const { end, isHopeless } = this._referee;
    return end ?? (isHopeless ? 'told to start over' : isOpen(this.stage) ? '' : 'left');
  }

  leave(): void {
    this._referee.leave();
  }

  /** Lets somebody play for so many seconds at most; false when it has an end. */
  async play(moves: Play, seconds: number): Promise<boolean> {
    const who = { ...this._who, seed: this._seed++, stays: seconds };
    const { fault } = await playStage(this.stage, moves, this._frame, who, this._arrive);
    if (fault) who.onMove?.(`gives up: ${fault}`);
    this._arrive = async () => {};
    return !this.end;
  }

  /** Gives how far the hero goes in so many seconds. */
  async watch(seconds: number): Promise<number> {
    const from = heroOf()?.node.worldPosition;
    let far = 0;
    for (const end = app.time + seconds; app.time < end && !this.end; ) {
      await this._frame();
      const at = heroOf()?.node.worldPosition;
      if (from && at) far = Math.max(far, Math.hypot(at.x - from.x, at.y - from.y));
    }
    return far;
  }

  /** Whether some pad moves the hero, more than he moves by himself. */
  async canMove(): Promise<boolean> {
    await this._closeDialogs();
    const least = STEP + (await this.watch(5));
    for (const keys of PADS) {
      for (const key of keys) input.keyDown(key);
      const far = await this.watch(1.2);
      for (const key of keys) input.keyUp(key);
      if (Math.max(far, await this.watch(0.4)) > least || this.end) return true;
    }
    return false;
  }

  /** Walks to an x of the level, and jumps where something is in the way. */
  async walkTo(x: number): Promise<void> {
    const way = () => x - (heroOf()?.node.x ?? x);
    const side = Math.sign(way());
    const key = side < 0 ? 'left' : 'right';
    input.keyDown(key);
    for (let stops = 0; Math.sign(way()) === side && stops < 4 && !this.end; ) {
      const before = Math.abs(way());
      await this.watch(0.5);
      if (before - Math.abs(way()) > 20) continue;
      stops++;
      input.keyDown('up');
      await this.watch(0.1);
      input.keyUp('up');
    }
    input.keyUp(key);
    await this.watch(1);
  }

  private readonly _frame = () => this._referee.watch(this._game.nextFrame);

  /** As a player does: a level may wait for what its dialog answers. */
  private async _closeDialogs(): Promise<void> {
    for (let tries = 0; tries < 3 && openDialogs().length; tries++) {
      const button = touchables(openDialogs().at(-1)).find(({ name }) => /close|back/i.test(name));
      if (!button) return;
      const { x, y } = bestSpotOf(button);
      input.touchBegan(98, x, y);
      await this.watch(0.08);
      input.touchEnded(98, x, y);
      await this.watch(1);
    }
  }
}
