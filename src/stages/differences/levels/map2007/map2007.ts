import { call, delay, getHost, jumpBy, seq } from '@/engine';
import type { WinView } from '@/level/bases/mapBase';
import { cutScene, say, TRIED } from '@/level/kit';
import { DifferencesLevel } from '@/stages/differences/kit';
import { Card } from './Card';
import { Trick } from './Trick';

/** What the magician makes of each card that differs, by its place. */
const EXCUSES: Record<number, string> = {
  1: '那个……\n还没熟！',
  4: '这、这\n叫时差！',
  6: '它只是\n掉了个头！',
};

/** Where he would have the player look while such a card lies open. Other cards don't trouble him. */
const DISTRACTIONS = ['快看，\n天上有飞碟！', '咦，\n你鞋带开了？', '看兔子，\n看兔子！'];
/** To a finger that looks for cards on him. */
const POKED = '我脸上\n又没有牌！';
/** Seconds in which a card opens. */
const OPENING = 0.5;
/** Seconds from the first card that is found to a trick. */
const DIVERSION = 2.2;

/** 魔术师的卡牌. Three cards differ, but none shows its face for long, and its owner is nervous about them. */
export class map2007 extends DifferencesLevel {
  private _distractions = 0;
  private _trick!: Trick;

  /** Higher up: the magicians, and the hat with the hero. */
  override get winView(): WinView {
    return { at: this, above: 20, width: 850 };
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const magicians = this.pair('nodeWolf#');
    magicians.left.on(TRIED, () => this.chat(magicians, POKED));
    this._trick = new Trick(this);
    const rows = this.pair('nodeCardArr#');
    for (const place of rows.left.children.keys()) {
      const pair = rows.map((row) => row.children[place]);
      const card = new Card(pair);
      this.awaitFind(pair, {
        when: () => card.state === 'up' && card.differs,
        onFound: () => this._expose(card, EXCUSES[place]),
      });
      pair.onTap(() => this.onTouchCard(card));
    }
  }

  onTouchCard(card: Card): void {
    if (card.state === 'up' && !card.differs)
      this.chat(this.pair('nodeWolf#'), '一模一样，\n童叟无欺~', 0.8);
    if (card.state === 'down' && card.differs) this._distract();
    card.turnOver();
  }

  private _distract(): void {
    const line = DISTRACTIONS[this._distractions++ % DISTRACTIONS.length];
    this._exclaim(line, OPENING);
  }

  /** He jumps, and says it whatever he was saying. */
  private _exclaim(line: string, after = 0): void {
    for (const magician of this.pair('nodeWolf#').both) {
      magician.runAction(seq(delay(after), jumpBy(0.35, 0, 0, 30)));
      cutScene(this, delay(after), say(magician, line, { hold: 1.4 }));
    }
  }

  private _expose(card: Card, excuse: string): void {
    card.leaveOpen();
    this._exclaim(excuse);
    // Better they look at something else.
    if (this.process === 1) {
      cutScene(
        this,
        delay(DIVERSION),
        call(() => this._trick.perform()),
      );
    }
  }

  protected override _reportTaps(): void {
    super._reportTaps();
    getHost().log('log', `TouchCount: ${this.touchCount}`);
  }
}
