import { app } from '@/engine';
import { DialogBase } from '@/framework';
import { GO_ON, START_OVER } from '@/level/startOver';
import type { Stage } from './findStage';
import type { NextFrame } from './Hands';
import { currentScene, type Scene } from './openStage';

export type End = 'won' | 'lost';

/** Stages that are won without `GAME_END`, by level or kind. */
const OWN_ENDS: Record<string, (hasPlayEnded: boolean) => unknown> = {
  puzzle: () => DialogBase.CUR_VIEWS.vGamePuzzleSucDialog,
  /** Its portal leads to the hub. */
  map998: () => currentScene()?.context.__viewName === 'vHubScene',
  /** Nothing leads out of it: it is enough to have been there. */
  map3998: (hasPlayEnded) => hasPlayEnded,
};

/** Sees how an attempt at a stage ends, and that it is the game that ends it. */
export class Referee {
  end: End | null = null;
  /** On the game's clock. */
  endTime = Infinity;
  hasPlayEnded = false;
  foul = '';
  private _isGamesTurn = false;
  private _hopeless?: Scene;

  constructor(private readonly _stage: Stage) {
    app.events.on('GAME_END', () => this._hear('won'), this);
    app.events.on('GAME_DEAD', () => this._hear('lost'), this);
    app.events.on(START_OVER, () => void (this._hopeless = currentScene()), this);
    app.events.on(GO_ON, () => void (this._hopeless = undefined), this);
  }

  /** Somebody has said of this attempt that only a new one helps. */
  get isHopeless(): boolean {
    return !!this._hopeless && this._hopeless === currentScene();
  }

  /** Lets the game have one frame. */
  async watch(nextFrame: NextFrame): Promise<void> {
    this._isGamesTurn = true;
    await nextFrame();
    const isWon = OWN_ENDS[this._stage.level] ?? OWN_ENDS[this._stage.kind];
    if (isWon?.(this.hasPlayEnded)) this._hear('won');
    this._isGamesTurn = false;
  }

  leave(): void {
    app.events.offOwner(this);
  }

  private _hear(end: End): void {
    if (!this._isGamesTurn)
      this.foul = 'The play has ended the level itself; a player has only keys and fingers.';
    if (this.end) return;
    this.end = end;
    this.endTime = app.time;
  }
}
