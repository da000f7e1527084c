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
      pair.onTap(() => this.onTouchCard(card));
    }
  }

  onTouchCard(card: Card): void {
    if (card.state === 'up' && !card.differs)
      this.chat(this.pair('nodeWolf#'), '一模一样，\n童叟无欺~', 0.8);
    card.turnOver();
  }

  protected override _reportTaps(): void {
    super._reportTaps();
    getHost().log('log', `TouchCount: ${this.touchCount}`);
  }
}
