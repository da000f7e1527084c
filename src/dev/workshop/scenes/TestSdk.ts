/*
 * Shows what the SDK draws over a plain backdrop, with one menu for the shows and one for the
 * panel variants. Choosing a variant ends the running show, writes the variant into the config and
 * then gives moduleCheckerManager a new panel. Choosing a show ends the one before it and keeps
 * the result in `_end`, to be called when the next choice is made.
 */
import { color } from '@/engine';
import { DebugMenu, LayerColor, SceneBase } from '@/framework';
import { cConfig } from '@/sdk/core/config/cConfig';
import { sdk } from '@/sdk/core/run';
import { createPanel } from '@/sdk/panels/createPanel';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { QUICK_RENEWAL, SDK_SHOWS } from '../kit/sdkShows';

const VARIANTS = ['2x', '3x', 'alt'];

/** All that the SDK draws, in each kind of panels. `?context={"variant":"alt","show":"prompt"}` begins with one. */
export class TestSdk extends SceneBase<{ variant?: string; show?: string }> {
  private _end: unknown;

  override onResourceLoaded() {
    super.onResourceLoaded();
    const { width, height } = mgrDirector.size;
    this.addChild(new LayerColor(color('#6ec6f1'))).setContentSize(2 * width, 2 * height);
    const menu = (names: string[], x: number, size: number, choose: (name: string) => void) => {
      const items = names.map((name) => [name, () => choose(name)] as const);
      this.addChild(new DebugMenu(items, size, 38)).setPosition(x - width / 2, height / 2 - 12);
    };
    menu(Object.keys(SDK_SHOWS), 12, 140, (name) => this._show(name));
    menu(VARIANTS, 166, 60, (variant) => this._choose(variant));
    this._choose(this.context.variant ?? VARIANTS[0]);
    this._show(this.context.show);
  }

  private _choose(variant: string): void {
    // Without a name this only ends the running show, so that it is over before the panel is
    // replaced.
    this._show();
    Object.assign(cConfig(), QUICK_RENEWAL, { s_sdk_panel: variant });
    const { copManager, moduleCheckerManager } = sdk();
    copManager.processCop();
    moduleCheckerManager.panel = createPanel();
    if (!this.context.show) moduleCheckerManager.showMsgTip(variant);
  }

  private _show(name = ''): void {
    if (typeof this._end === 'function') this._end();
    // A name that SDK_SHOWS lacks leaves undefined here, so the previous end can't run a second
    // time.
    this._end = SDK_SHOWS[name]?.();
  }
}
