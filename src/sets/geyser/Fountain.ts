import { type Action, Component, delay, type Node, on, seq, tweenTo } from '@/engine';
import { play } from '@/level/kit/actors/acting';
import { appear, vanish } from '@/level/kit/cutscene/steps';

/** Seconds from one eruption to the next. */
export const GEYSER_CYCLE = 4.5;
/** Seconds of the way up or down, and at the top. */
const WAY = 0.5;
const STAY = 2;

/** Movements of the column, and how many times `lift` it is tall. */
const ERUPTIONS = {
  low: { rises: 'pqchuxian', stands: 'pq01', sinks: 'pqxiaoshi', lifts: 1 },
  high: { rises: 'pq00t02', stands: 'pq02', sinks: 'pq02t00', lifts: 2 },
};

export type Eruption = keyof typeof ERUPTIONS;

/** Lifts a board on a column of water. Its methods give steps of a cut scene. */
export class Fountain extends Component {
  column: Node = null!;
  platform: Node = null!;
  /** Height of the board at rest, and pixels by which a low eruption lifts it. */
  rest = 0;
  lift = 0;

  /** Up, and there it stays. */
  rise(eruption: Eruption): Action {
    const { rises, stands, lifts } = ERUPTIONS[eruption];
    return seq(appear(this.column), play(this.column, rises, stands), this._carry(lifts));
  }

  /** Up, and after two seconds down again. */
  erupt(eruption: Eruption): Action {
    const { column } = this;
    const sink = play(column, ERUPTIONS[eruption].sinks);
    return seq(this.rise(eruption), delay(STAY), sink, this._carry(0), vanish(column));
  }

  private _carry(lifts: number): Action {
    return on(this.platform, tweenTo(WAY, { y: this.rest + lifts * this.lift }));
  }
}
