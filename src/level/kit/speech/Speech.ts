import { backIn, backOut, Component, call, delay, Label, put, scaleTo, seq } from '@/engine';

/** Room between the words and the edge of the bubble. */
const PADDING = { x: 26, y: 18 };
const TAIL = 22;

/** What a bubble says. Its node's origin is the tip of its tail. */
export class Speech extends Component {
  /** Seconds after which it says its words by itself; -1 for when the level wants it. */
  after = -1;

  override onLoad(): void {
    this.node.scale = 0;
    this._fit();
    if (this.after >= 0) this.node.runAction(seq(delay(this.after), pop()));
  }

  private get _label(): Label {
    return this.node.getComponentInChildren(Label)!;
  }

  /** One line after another, each for a while; the last one stays. Without lines it says what it said before. */
  say(lines: string | readonly string[] = this._label.text, hold = 1): void {
    const steps = [lines]
      .flat()
      .flatMap((line, i) => [
        delay(i === 0 ? 0 : hold),
        put({ scale: 0 }),
        call(() => this._write(line)),
        pop(),
      ]);
    this.node.stopAllActions();
    this.node.runAction(seq(...steps));
  }

  hush(): void {
    this.node.stopAllActions();
    this.node.runAction(scaleTo(0.3, 0).ease(backIn));
  }

  private _write(line: string): void {
    this._label.text = line;
    this._fit();
  }

  /** The bubble is as large as its words need. */
  private _fit(): void {
    const { width, height } = this._label.node;
    const bubble = this.node.getChildByName('bubble')!;
    bubble.setContentSize(Math.max(72, width + 2 * PADDING.x), height + 2 * PADDING.y);
    bubble.y = TAIL + bubble.height / 2;
  }
}

const pop = () => scaleTo(0.3, 1).ease(backOut);
