import { Component, call, delay, type Node, seq, tweenTo } from '@/engine';
import { type Draggable, dragAndDrop } from '@/level/kit';

/** Its place by the board, and from where it rolls there when it is let go. */
const CLOSE_X = 150;
const ROLLS_ON_FROM = 100;
/** px/s */
const ROLLING = 200;
/** Pixels from the line to whoever stands at it. */
const TOES = 62;

/** The barrier that nobody may cross. It stands on castors. */
export class ThrowLine extends Component {
  hero: Node = null!;
  /** The hero pushes against it while it stands still. */
  onReached: (() => void) | null = null;

  private _drag: Draggable | null = null;
  /** It is held, or rolls to its place. */
  private _bTouchedWall = false;

  get _bWallCorrect(): boolean {
    return this.node.x > ROLLS_ON_FROM;
  }

  /** Where the thrower stands. */
  get spot(): number {
    return this.node.x - TOES;
  }

  loosen(): void {
    this._drag = dragAndDrop(this.node, {
      axis: 'x',
      threshold: 50,
      bounds: { left: 0, right: CLOSE_X },
      miss: 'stay',
      onStart: () => {
        this.node.stopAllActions();
        this._bTouchedWall = true;
        this._drag!.rules.threshold = 0;
      },
      onMiss: () => this._roll(this._bWallCorrect ? CLOSE_X : 0),
    });
  }

  fix(): void {
    this._drag?.destroy();
    this.onReached = null;
  }

  override lateUpdate(): void {
    if (this.hero.x <= this.spot + 1) return;
    this.hero.x = this.spot;
    if (!this._bTouchedWall) this.onReached?.();
  }

  private _roll(x: number): void {
    const roll = tweenTo(Math.abs(x - this.node.x) / ROLLING, { x });
    this.node.runAction(
      seq(
        roll,
        delay(0.05),
        call(() => (this._bTouchedWall = false)),
      ),
    );
  }
}
