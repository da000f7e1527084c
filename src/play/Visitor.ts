import type { Page } from 'playwright-core';
import type { Sight } from './lookFor';

/** Milliseconds that a tap lasts: a busy machine draws few frames, and each must have a chance to see it. */
const TAP_TIME = 150;
/** Milliseconds between two looks. */
const GLANCE = 150;
/** Looks until he gives up. The slower the page, the longer it takes to let him have one. */
const PATIENCE = 500;

/** Somebody in front of a browser: looks at the page, and has a mouse and a keyboard. Needs a page with developer doors. */
export class Visitor {
  constructor(readonly page: Page) {}

  /** Waits until a thing with this name or text is on the screen. */
  readonly see = async (what: string): Promise<void> => {
    await this._await(what, () => true);
  };

  readonly sees = async (what: string): Promise<boolean> => !!(await this._lookFor(what));

  /** Waits until the thing stands still and nothing covers it. */
  readonly tap = async (what: string): Promise<void> => {
    let last: Sight | null = null;
    const { x, y } = await this._await(what, (now) => {
      const moved = !last || Math.hypot(now.x - last.x, now.y - last.y) > 1;
      last = now;
      return !moved && !now.isCovered;
    });
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.waitForTimeout(TAP_TIME);
    await this.page.mouse.up();
  };

  /** A held key says so again and again, as keyboards do. */
  readonly holdKeyUntil = async (key: string, what: string): Promise<void> => {
    for (let looks = 0; looks < PATIENCE && !(await this.sees(what)); looks++) {
      await this.page.keyboard.down(key);
      await this.page.waitForTimeout(GLANCE);
    }
    await this.page.keyboard.up(key);
  };

  private async _await(what: string, test: (sight: Sight) => boolean): Promise<Sight> {
    for (let looks = 0; looks < PATIENCE; looks++) {
      const sight = await this._lookFor(what);
      if (sight && test(sight)) return sight;
      await this.page.waitForTimeout(GLANCE);
    }
    throw new Error(`Waited in vain for "${what}".`);
  }

  private _lookFor(what: string): Promise<Sight | null> {
    return this.page.evaluate(
      (what) => Reflect.get(window, 'zanbury')?.lookFor(what) ?? null,
      what,
    );
  }
}
