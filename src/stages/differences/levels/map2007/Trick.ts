import { type Action, call, delay, type Vec2 } from '@/engine';
import { cutScene, middleOf, puff, TRIED } from '@/level/kit';
import type { DifferencesLevel, Pair } from '@/stages/differences/kit';

/** Where the hero sticks in the hat, and where the rabbit sits meanwhile. */
const IN_HAT = { x: 122, y: 72 };
const ON_TABLE = { x: -178, y: 78 };
/** Seconds: until it happens, and for which it holds. */
const SPELL = 1.4;
const HOLDS = 2.4;

/** Whoever touches hat or rabbit sees what the magician can do: hero and rabbit change places. */
export class Trick {
  private _bRuns = false;

  constructor(private readonly _level: DifferencesLevel) {
    for (const prop of [_level.pair('nodeHat#'), _level.pair('nodeRabbit#').part('rabbit')]) {
      prop.left.on(TRIED, () => this.perform());
    }
  }

  perform(): void {
    if (this._bRuns) return;
    this._bRuns = true;
    const { heroes } = this._level;
    const rabbits = this._level.pair('nodeRabbit#');
    const magicians = this._level.pair('nodeWolf#');
    const [home, hat] = [heroes.left.position, rabbits.left.position];
    const says = (who: Pair, line: string, hold?: number) =>
      call(() => this._level.chat(who, line, hold));
    cutScene(
      this._level,
      // His words leave before they would hide the hat.
      says(magicians, '看好了，变！', 0.8),
      delay(SPELL),
      conjure(heroes, IN_HAT),
      conjure(rabbits, ON_TABLE),
      says(heroes, '我怎么在这？'),
      delay(HOLDS),
      conjure(heroes, home),
      conjure(rabbits, hat),
      says(magicians, '掌声呢？'),
      call(() => {
        this._bRuns = false;
      }),
    );
  }
}

const conjure = (pair: Pair, position: Vec2): Action =>
  call(() => {
    pair.set({ position });
    for (const node of pair.both) puff(node, middleOf(node));
  });
