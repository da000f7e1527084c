import { app, input, type Node } from '@/engine';
import { GameHero } from '@/level/hero/GameHero';
import { bestSpotOf, nameOf, offScreenBy, spotOf, touchables, whyMissed } from '@/play/aim';
import type { Dice } from '@/play/Dice';
import type { Game } from '@/play/newGame';
import { currentScene, openDialogs } from '@/play/openStage';
import { mgrDebug } from '@/shell/debug/mgrDebug';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Census, placeIn } from './Census';
import { Paws } from './Paws';

/** A hero so many pixels beyond the screen is lost to the player, unless he comes back in so many seconds. */
const FAR = 150;
const FAR_TIME = 10;
/** Seconds that a player waits before each round of taps; the long one outlasts a video. */
const PATIENCE = [0.5, 3, 40, 3];
/** Warnings that tell of no fault: a second tap on a button whose dialog is on its way, and a packed suitcase as data. */
const HARMLESS = /dialog \w+ have already create|^(已填充物品|物品位置|物品旋转) /;
/** Seconds in which messages that were waiting for their turn have all been shown. */
const QUIET_TIME = 30;

/** A monkey in one game, and the keeper who watches what comes of it. */
export class Visit {
  readonly findings = new Set<string>();
  readonly paws: Paws;
  private readonly _census: Census;

  constructor(
    private readonly _game: Game,
    private readonly _dice: Dice,
    private readonly _tell: (words: string) => void,
  ) {
    this.paws = new Paws(_game, _dice, _tell);
    this._census = new Census(_game);
    // The engine logs what it catches, and goes on.
    _game.host.log = (level, ...parts) => {
      const text = parts.map(String).join(' ');
      if (level === 'debug' || level === 'log' || HARMLESS.test(text)) return;
      const error = parts.find((part) => part instanceof Error) ?? new Error();
      this._find(`${text.slice(0, 200)} (${placeIn(error)})`);
    };
  }

  readonly frame = async (): Promise<void> => {
    this.paws.goOn();
    await this._game.nextFrame();
    if (app.frame % 10 === 0) app.scene.walk(this._checkNumbers);
  };

  /** Gives whether it has become so within the time. */
  async wait(seconds: number, isSo: () => unknown = () => false): Promise<boolean> {
    for (const end = app.time + seconds; app.time < end && !isSo(); ) await this.frame();
    return !!isSo();
  }

  /** So many gestures, at a pace of the monkey's own; he stops when the hero has gone. */
  async romp(gestures: number, mayHeroLeave = () => false): Promise<void> {
    const pace = this._dice.pick([0.06, 0.15, 0.3, 0.6]);
    for (let left = gestures; left > 0; left--) {
      this.paws.act();
      const isDozing = this._dice.next() < 0.015;
      await this.wait(isDozing ? this._dice.between(1, 6) : this._dice.between(0, pace));
      if (!mayHeroLeave() && (await this._hasLostHero())) return;
    }
  }

  /** With patience, and a tap on whatever can be reached, another scene or dialog has to come. */
  async checkWayOn(): Promise<void> {
    this.paws.letGo();
    const views = () => [currentScene(), ...openDialogs(), ...curtains()];
    const before = views();
    const hasChanged = () =>
      views().length !== before.length || views().some((view, i) => view !== before[i]);
    for (const patience of PATIENCE) {
      if (await this.wait(patience, hasChanged)) return;
      for (const node of touchables().reverse()) {
        if ((await this._tap(node)) && (await this.wait(0.3, hasChanged))) return;
      }
    }
    // Who has no button left may still walk to his end.
    for (const key of ['right', 'left']) {
      input.keyDown(key);
      await this.wait(10, hasChanged);
      input.keyUp(key);
      if (hasChanged()) return;
    }
    this._find(`no input leads on from ${before.map((view) => view && nameOf(view)).join(' + ')}`);
  }

  /** Takes the scene away as a scene change does, and looks at what is left. */
  async leave(): Promise<void> {
    this.paws.letGo();
    await this.wait(40, () => !curtains().length);
    // The testers' panel stays over all scenes.
    mgrDebug.onMsgShowPointDebugInfo({ state: 0 });
    mgrDirector.removeCurScene();
    await this.frame();
    // A scene change may have been on its way.
    if (currentScene()) return this.leave();
    // A level's timer that fires after its level would be over by the second look.
    const timers = this._census.newcomers.filter((words) => words.startsWith('a timer'));
    await this.wait(2);
    await this.wait(QUIET_TIME, () => !this._census.newcomers.length);
    if (currentScene()) return this.leave();
    for (const words of [...timers, ...this._census.newcomers])
      this._find(`${words} outlives its scene`);
  }

  end(): void {
    this._census.end();
  }

  /** Who only jumps high comes down when he is left alone. */
  private async _hasLostHero(): Promise<boolean> {
    if (!heroOutOfSight()) return false;
    // The monkey's own keys may be what keeps him there, or brings him back.
    this.paws.letGo();
    if (await this.wait(FAR_TIME, () => !heroOutOfSight())) return false;
    const { x, y } = heroOutOfSight()!;
    this._tell(`the hero is at ${Math.round(x)}, ${Math.round(y)}`);
    this._find(
      `the hero of ${currentScene()?._map?.name} stays out of sight, neither won nor lost`,
    );
    return true;
  }

  private async _tap(node: Node): Promise<boolean> {
    const spot = bestSpotOf(node);
    if (!node.activeInScene || whyMissed(node, spot)) return false;
    input.touchBegan(99, spot.x, spot.y);
    await this.wait(0.08);
    input.touchEnded(99, spot.x, spot.y);
    return true;
  }

  private readonly _checkNumbers = (node: Node): void => {
    const { x, y, scaleX, scaleY, angle, width, height, opacity } = node;
    if (Number.isFinite(x + y + scaleX + scaleY + angle + width + height + opacity)) return;
    this._find(`${nameOf(node)} has a place, size or opacity that is not a number`);
  };

  private _find(finding: string): void {
    if (!this.findings.has(finding)) this._tell(`FOUND ${finding}`);
    this.findings.add(finding);
  }
}

/** Curtains and videos lie beside the layers of scene and dialogs. */
const curtains = () =>
  mgrDirector
    .getRoot()
    .children.filter(
      (node) => !['sceneRoot', 'UIRoot'].includes(node.name) && touchables(node).length,
    );

function heroOutOfSight(): Node | undefined {
  // Below a dialog the level stands still.
  if (openDialogs().length > 0) return undefined;
  const scene = currentScene();
  const hero = scene?._map?.getComponentInChildren(GameHero)?.node;
  return hero?.activeInScene && !scene?._bEnd && offScreenBy(spotOf(hero)) > FAR ? hero : undefined;
}
