import { app, Component, delay, seq, tweenFloat } from '@/engine';
import { START_OVER } from '../startOver';

const ID = 7301;
const TURN = { wait: 0.3, seconds: 1.6, degrees: -720 };

/**
 * The arrow on the restart button turns twice when the level can't be won any more, for not everybody finds it. Only
 * the picture moves; it takes no touch.
 */
export class TurnsToStartOver extends Component {
  override onEnable(): void {
    app.events.on(START_OVER, this._turn, this);
  }

  override onDisable(): void {
    app.events.off(START_OVER, this._turn, this);
    this.node.lean = 0;
  }

  private _turn(): void {
    const { node } = this;
    const { wait, seconds, degrees } = TURN;
    const turn = (share: number) => {
      node.lean = share < 1 ? degrees * share * share * (3 - 2 * share) : 0;
    };
    node.stopActionByTag(ID);
    node.runAction(seq(delay(wait), tweenFloat(seconds, 0, 1, turn)).withTag(ID));
  }
}
