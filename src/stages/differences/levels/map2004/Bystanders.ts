import { delay, type Node, seq, until } from '@/engine';
import { overlaps, type Saying, wobble } from '@/level/kit';
import type { DifferencesLevel, Pair } from '@/stages/differences/kit';
import { ASIDE } from './Hives';

/** Seconds for which the fire must stay near: it is carried past some of them on its way. */
const LINGER = 0.3;

interface Bystander {
  who: Pair;
  /** What he says the first time, and from then on. */
  lines: string[];
  how?: Saying;
  reacts?: () => void;
}

/** Nobody but the hive catches fire, and each has a word for who holds one to him. */
export class Bystanders {
  private readonly _all: Bystander[];
  private _near: Bystander | undefined;

  constructor(
    private readonly _level: DifferencesLevel,
    rearSnakes: () => void,
  ) {
    const pair = (name: string) => _level.pair(name);
    this._all = [
      {
        who: pair('nodeBoy#'),
        lines: ['我来看星星，\n不来烤火！', '烫！换个目标！'],
        how: ASIDE,
      },
      { who: _level.heroes, lines: ['想吃烤蛋？\n没门！', '离远点，\n我快熟了！'] },
      { who: pair('nodeTent#'), lines: ['谁开的灯？', '还让不让人睡！'] },
      {
        who: pair('nodeSnake#'),
        lines: ['冷血的最爱\n烤火，嘶~', '再近点，\n舒服~'],
        reacts: rearSnakes,
      },
      { who: pair('nodePuTao#'), lines: ['再烤就成\n葡萄干了！'] },
    ];
  }

  holdFlame(flame: Node): void {
    const isNear = ({ right }: Pair) => right.opacity > 0 && overlaps(flame, right);
    const far = ({ who }: Bystander) => Math.abs(who.right.worldPosition.x - flame.worldPosition.x);
    const [near] = this._all.filter(({ who }) => isNear(who)).sort((a, b) => far(a) - far(b));
    if (near === this._near) return;
    this._near = near;
    if (!near) return;
    const isDone = () => this._near !== near || this._answer(near);
    this._level.runAction(seq(delay(LINGER), until(isDone)));
  }

  /** @returns whether he was free to speak */
  private _answer({ who, lines, how, reacts }: Bystander): boolean {
    if (!this._level.chat(who, lines[0], 1.6, how)) return false;
    if (lines.length > 1) lines.shift();
    if (reacts) reacts();
    else for (const node of who.both) wobble(node);
    return true;
  }
}
