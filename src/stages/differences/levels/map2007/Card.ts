import { call, delay, on, Sprite, tweenTo } from '@/engine';
import { type Pair, soundOnce } from '@/stages/differences/kit';

const FLIP_SOUND = 100;
/** Seconds of half a turn, and for which the face is shown. */
const HALF_TURN = 0.3;
const SHOWN = 2;

/** A card and its twin, which always show the same side. */
export class Card {
  state: 'down' | 'turnning' | 'up' = 'down';

  constructor(private readonly _pair: Pair) {}

  get differs(): boolean {
    const [left, right] = this._pair.part('motif').both.map((it) => it.getComponent(Sprite)!.path);
    return left !== right;
  }

  /** It turns over, and back after a while. */
  onTouchCard(): void {
    if (this.state !== 'down') return;
    this.state = 'turnning';
    const become = (state: Card['state']) =>
      call(() => {
        this.state = state;
      });
    this._pair.run((card, side) => {
      const widen = (part: string, scaleX: number) =>
        on(card.find(part)!, tweenTo(HALF_TURN, { scaleX }));
      return [
        soundOnce(side, FLIP_SOUND),
        widen('back', 0),
        widen('face', 1),
        become('up'),
        delay(SHOWN),
        become('turnning'),
        widen('face', 0),
        widen('back', 1),
        become('down'),
      ];
    });
  }

  leaveOpen(): void {
    this._pair.stop();
  }
}
