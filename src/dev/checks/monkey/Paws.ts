/*
 * Turns dice rolls into keys, touches, wheel turns, resizes and absences. act() draws one gesture
 * by weight; keys go down and the wheel turns at once, while touches and releases wait in an
 * agenda stamped with the game's time. goOn() has to run before each frame to carry out what is
 * due, so gestures begun at different moments interleave. letGo() drops the whole agenda and
 * releases all input.
 */
import { AppEvent, app, designView, input, type Vec2 } from '@/engine';
import { nameOf, offScreenBy, plus, spotOf, takerAt, touchables } from '@/play/aim';
import type { Dice } from '@/play/Dice';
import { type Game, SHAPES } from '@/play/newGame';
import { currentScene, openDialogs } from '@/play/openStage';

const OTHER_KEYS = ['down', 'escape', 'enter', 'backspace', 'back', 'shift', 'ctrl', 'a', 'r', '3'];
const HUD = ['CC_buttonRestart', 'CC_buttonStop', 'CC_buttonTip'];
const UPRIGHT = { width: 390, height: 844 };
/** Seconds of a tap. */
const BRIEF = [0, 0.02, 0.08, 0.08, 0.15, 0.6];

/** Random gestures. They overlap as they like: one is begun while others go on. */
export class Paws {
  /** What fingers and keys have yet to do, by the time of the game. */
  private _agenda: { at: number; act: () => void }[] = [];
  /**
   * A new id for each touch keeps overlapping fingers apart, and clear of the 99 with which Visit
   * taps.
   */
  private _nextFinger = 1000;
  /** How often it goes to the right. */
  private readonly _heading: number;

  constructor(
    private readonly _game: Game,
    private readonly _dice: Dice,
    private readonly _tell: (words: string) => void,
  ) {
    this._heading = _dice.pick([0.05, 0.5, 0.7, 0.95]);
  }

  /** Each with its weight in a level, and anywhere else. */
  private readonly _gestures: [number, number, () => void][] = [
    [16, 1, () => this._key(this._side('left', 'right'), this._long())],
    [12, 1, () => this._key(this._dice.pick(['up', 'space']), this._brief())],
    [2, 2, () => this._key(this._dice.pick(OTHER_KEYS), this._long())],
    [
      8,
      0,
      () =>
        this._finger([this._on(this._side('CC_nodeTouchLeft', 'CC_nodeTouchRight'))], this._long()),
    ],
    [6, 0, () => this._finger([this._on('CC_nodeTouchJump')], this._brief())],
    [14, 45, () => this._finger([this._aim()], this._brief())],
    [5, 8, () => this._finger([this._anywhere()], this._brief())],
    [3, 8, () => this._drum()],
    [3, 8, () => this._slap()],
    [12, 8, () => this._drag()],
    [3, 3, () => this._finger([this._aim(), this._anywhere(1500)], this._brief())],
    [2, 2, () => this._tear()],
    [1, 2, () => this._wheel()],
    [1.2, 2, () => this._finger([this._on(this._dice.pick(HUD))], this._brief())],
    [0.3, 0.5, () => this._resize()],
    [0.6, 0.6, () => this._goAway()],
  ];

  /** Begins one gesture. */
  act(): void {
    // Column 0 holds the weights for a level with no dialog open, column 1 those for everything
    // else.
    const column = currentScene()?._map && !openDialogs().length ? 0 : 1;
    // The weights of a level add up to 89.1. A draw of 0.5 gives 44.55; the first five rows take
    // 44 of it, and the 14 of the sixth bring it below zero, so that row is chosen. A row of
    // weight 0 can't be chosen, as it leaves the lot where it was.
    let lot = this._dice.next() * this._gestures.reduce((sum, row) => sum + row[column], 0);
    this._gestures.find((row) => (lot -= row[column]) < 0)?.[2]();
  }

  /** Before each frame. */
  goOn(): void {
    const due = this._agenda.filter(({ at }) => at <= app.time);
    // What is due leaves the agenda before it runs, so whatever an act adds or clears meanwhile is
    // not overwritten afterwards.
    if (due.length) this._agenda = this._agenda.filter(({ at }) => at > app.time);
    for (const { act } of due) act();
  }

  letGo(): void {
    // The releases still waiting are lost with the agenda, so without releaseAll() their keys and
    // fingers would stay down.
    this._agenda = [];
    input.releaseAll();
  }

  // --- gestures

  private _key(key: string, seconds: number): void {
    this._tell(`key ${key} for ${seconds.toFixed(2)} s`);
    input.keyDown(key);
    // A held key says so again and again.
    for (let at = 0.5; at < seconds; at += 0.25) this._later(at, () => input.keyDown(key));
    this._later(seconds, () => input.keyUp(key));
  }

  /**
   * The first point is where the finger lands, the others are stops on its way; a single point
   * makes a tap without moves. The taker is looked up now, for the trace, though the touch itself
   * begins only in goOn().
   */
  private _finger(points: Vec2[], seconds: number, after = 0): void {
    const id = this._nextFinger++;
    const [first, last, legs] = [points[0], points.at(-1)!, points.length - 1];
    const taker = takerAt(first);
    const way = points.map(({ x, y }) => `${Math.round(x)},${Math.round(y)}`).join(' > ');
    this._tell(`finger on ${taker ? nameOf(taker) : 'nothing'} ${way} for ${seconds.toFixed(2)} s`);
    this._later(after, () => input.touchBegan(id, first.x, first.y));
    // About 60 moves a second, shared among the legs: 0.5 s over two legs gives 15 steps each. A
    // drag of 0 seconds still gets one step per leg, which also keeps the divisions below from
    // dividing by zero.
    const steps = Math.ceil((seconds * 60) / (legs || 1)) || 1;
    for (let step = 0; step < legs * steps; step++) {
      // With 15 steps a leg, step 14 ends the first leg with part 1, exactly on the stop, and step
      // 15 begins the second with part 1/15.
      const [from, to] = points.slice(Math.floor(step / steps));
      const part = ((step % steps) + 1) / steps;
      const move = () =>
        input.touchMoved(id, from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part);
      this._later(after + (seconds * (step + 1)) / (legs * steps), move);
    }
    const isTakenAway = this._dice.next() < 0.04;
    // The tiny delay puts the release after the last move. It also keeps a tap of 0 seconds down
    // for a frame: goOn() begins the touch at the present time, and the release is not due until
    // time has moved on.
    this._later(after + seconds + 1e-6, () =>
      isTakenAway ? input.touchCancelled(id) : input.touchEnded(id, last.x, last.y),
    );
  }

  /** The same place several times. */
  private _drum(): void {
    const at = this._aim();
    // Counts down to 0 inclusive, so there is one tap more than drawn. Each lasts 0.03 s and they
    // start 0.07 s apart, so one is due to lift before the next lands.
    for (let tap = this._dice.whole(1, 4); tap >= 0; tap--) this._finger([at], 0.03, tap * 0.07);
  }

  /** Several places at once. */
  private _slap(): void {
    // One length for all, so the fingers land and lift together.
    const seconds = this._brief();
    for (let left = this._dice.whole(2, 4); left > 0; left--) this._finger([this._aim()], seconds);
  }

  private _drag(): void {
    const from = this._aim();
    const ways = [
      () => this._aim(),
      () => this._anywhere(),
      () => plus(from, this._dice.way(0, 250)),
    ];
    const stops = Array.from({ length: this._dice.whole(1, 3) }, () => this._dice.pick(ways)());
    this._finger([from, ...stops], this._long());
  }

  /** Two fingers pull at one thing. */
  private _tear(): void {
    const at = this._aim();
    for (const after of [0, 0.05]) this._finger([at, this._anywhere(100)], this._long(), after);
  }

  private _wheel(): void {
    const { x, y } = this._aim();
    this._tell('the wheel');
    input.mouseMoved(x, y);
    input.mouseWheel(this._dice.between(-5, 5), x, y);
  }

  private _resize(): void {
    const shape = this._dice.pick([...SHAPES, UPRIGHT]);
    this._tell(`the window turns ${shape.width}x${shape.height}`);
    // Changes the host's view object in place; the event then tells listeners of the new size.
    Object.assign(this._game.host.view, shape);
    app.events.emit(AppEvent.resized);
  }

  private _goAway(): void {
    const seconds = this._dice.pick([0.1, 2, 20, 90]);
    this._tell(`the page is hidden for ${seconds} s`);
    // Fingers and keys are let go before the page hides. The clock then jumps with no frame
    // between hidden and shown.
    this.letGo();
    app.events.emit(AppEvent.hidden);
    this._game.host.clock.advance(seconds);
    app.events.emit(AppEvent.shown);
  }

  // --- where and how long

  /** On something that takes touches. Buttons that end an attempt are spared, or no level would last. */
  private _aim(): Vec2 {
    const things = touchables().filter(
      ({ name }) => !HUD.includes(name) && !/nodeTouch(Left|Right|Jump)/.test(name),
    );
    for (let tries = 0; tries < 12 && things.length; tries++) {
      const node = this._dice.pick(things);
      const spot = spotOf(node, this._dice.between(0.1, 0.9), this._dice.between(0.1, 0.9));
      // A spot counts only if it is on the screen and the node itself would take the touch there,
      // not something lying over it. After 12 misses any place will do.
      if (!offScreenBy(spot) && takerAt(spot) === node) return spot;
    }
    return this._anywhere();
  }

  private _on(name: string): Vec2 {
    const node = touchables().find((node) => node.name === name);
    // Where no such button takes touches, the gesture becomes one on some other thing.
    return node ? spotOf(node) : this._aim();
  }

  /** A mouse whose button is down may leave the window by the margin. */
  private _anywhere(margin = 0): Vec2 {
    const [x, y] = [designView.width, designView.height].map((side) =>
      this._dice.between(-margin, side + margin),
    );
    return { x, y };
  }

  private _side(left: string, right: string): string {
    return this._dice.next() < this._heading ? right : left;
  }

  private _brief(): number {
    return this._dice.pick(BRIEF);
  }

  private _long(): number {
    // Squaring favours short times: a draw of 0.5 gives 0.75 s, one of 0.9 gives 2.43 s.
    return 3 * this._dice.next() ** 2;
  }

  private _later(seconds: number, act: () => void): void {
    this._agenda.push({ at: app.time + seconds, act });
  }
}
