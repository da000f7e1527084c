import { getHost } from '@/engine';
import type { WinView } from '@/level/bases/mapBase';
import { DifferencesLevel } from '@/stages/differences/kit';
import { Card } from './Card';

/** 魔术师的卡牌. Three cards differ, but none shows its face for long. */
export class map2007 extends DifferencesLevel {
  /** Higher up: the magicians, and the hat. */
  override get winView(): WinView {
    return { at: this, above: 20, width: 850 };
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const rows = this.pair('nodeCardArr#');
    for (const place of rows.left.children.keys()) {
      const pair = rows.map((row) => row.children[place]);
      const card = new Card(pair);
      this.awaitFind(pair, {
        when: () => card.state === 'up' && card.differs,
        onFound: () => card.leaveOpen(),
      });
      pair.onTap(() => card.onTouchCard());
    }
  }

  protected override _reportTaps(): void {
    super._reportTaps();
    getHost().log('log', `TouchCount: ${this.touchCount}`);
  }
}
