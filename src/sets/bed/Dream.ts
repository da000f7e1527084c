import { type Action, Component, on, scaleTo, seq } from '@/engine';
import { appear } from '@/level/kit/cutscene';

/** Seconds for each of the three puffs. */
const PUFF_TIME = 0.3;

/** The life of a `DreamCloud`: its puffs grow one after the other, and shrink the other way round. */
export class Dream extends Component {
  open(): Action {
    const puffs = this.node.children.map((puff) => on(puff, scaleTo(PUFF_TIME, 1)));
    return seq(appear(this.node), ...puffs);
  }

  close(): Action {
    return seq(...this.node.children.map((puff) => on(puff, scaleTo(PUFF_TIME, 0))).reverse());
  }
}
