import { backOut, bounceOut, Component, delay, moveTo, seq } from '@/engine';
import { remark } from '@/level/kit/speech';
import { TRIED } from '@/level/touch/AnswersTry';

export const FACES = ['Asleep', 'Awake', 'Glad'] as const;
type Face = (typeof FACES)[number];

/** Seconds for which a noise keeps her awake. */
const AWAKE = 1.6;
/** Where the end of the thread hangs from her shelf. */
const THREAD_END = { x: -50, y: -64 };

/** She has made the tangle, sleeps beside it, and can't help looking when wool rolls. */
export class YarnCat extends Component {
  private _awakeFor = 0;

  override onLoad(): void {
    const wool = this.node.find('wool')!;
    const { x, y } = wool;
    this.node.on(TRIED, () => this.look('Awake'));
    wool.on(TRIED, () => {
      if (wool.x !== x) return;
      this.look('Awake', 2.4);
      remark(this.node, '喵！那团是我的！', 1.6);
      const fall = moveTo(0.7, THREAD_END.x, THREAD_END.y).ease(bounceOut);
      wool.runAction(seq(fall, delay(0.8), moveTo(0.4, x, y).ease(backOut)));
    });
  }

  override update(dt: number): void {
    if (this._awakeFor <= 0) return;
    this._awakeFor -= dt;
    if (this._awakeFor <= 0) this._show('Asleep');
  }

  /** Then she is asleep again. */
  look(face: Face, seconds = AWAKE): void {
    this._awakeFor = seconds;
    this._show(face);
  }

  private _show(face: Face): void {
    for (const each of FACES) this.node.find(each)!.active = each === face;
  }
}
