import { getHost, jumpBy } from '@/engine';
import { DifferencesLevel } from '@/stages/differences/kit';
import { Card } from './Card';

/** What the magician makes of each card that differs, by its place. */
const EXCUSES: Record<number, string> = {
  1: '那个……还没熟！',
  4: '这、这叫时差！',
  6: '它只是掉了个头！',
};

/** 魔术师的卡牌. Three cards differ, but none shows its face for long. */
export class map2007 extends DifferencesLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const rows = this.pair('nodeCardArr#');
    for (const place of rows.left.children.keys()) {
      const pair = rows.map((row) => row.children[place]);
      const card = new Card(pair);
      this.awaitFind(pair, {
        when: () => card.state === 'up' && card.differs,
        onFound: () => this._expose(card, EXCUSES[place]),
      });
      pair.onTap(() => this._try(card));
    }
  }

  private _try(card: Card): void {
    if (card.state === 'up' && !card.differs)
      this.chat(this.pair('nodeWolf#'), '一模一样，童叟无欺~', 0.8);
    card.turnOver();
  }

  private _expose(card: Card, excuse: string): void {
    const magicians = this.pair('nodeWolf#');
    card.leaveOpen();
    magicians.run(() => [jumpBy(0.35, 0, 0, 30)]);
    this.chat(magicians, excuse);
  }

  protected override _reportTaps(): void {
    super._reportTaps();
    getHost().log('log', `TouchCount: ${this.touchCount}`);
  }
}
