import {
  type Action,
  Component,
  call,
  delay,
  easeIn,
  forever,
  getHost,
  type Node,
  put,
  quadInOut,
  rotateBy,
  seq,
} from '@/engine';
import { Tools } from '@/framework';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';

const HUM = 115;
/** Whole turns before it stops, and the seconds that each takes. */
const TURNS = { least: 5, most: 8 };
const TURN_TIME = 0.5;
const LOOSE_TURN_TIME = 0.3;

const timeFor = (degrees: number) => (Math.abs(degrees) / 360) * TURN_TIME;

/** A wheel of fortune, which hums while it spins. */
export class Wheel extends Component {
  /** Spins until it stands at an angle; without `seconds`, the longer the farther. */
  spinTo(angle: number, done: () => void, seconds?: number): void {
    this._spin(angle, done, (way) => rotateBy(seconds ?? timeFor(way), way).ease(quadInOut));
  }

  /** The same as `spinTo`, but it has come to rest a quarter earlier when something gives it a push. */
  spinAndCreepTo(angle: number, done: () => void, pushed: () => void): void {
    this._spin(angle, done, (way) =>
      seq(
        rotateBy(timeFor(way), way + 90).ease(quadInOut),
        delay(0.3),
        call(pushed),
        rotateBy(1, -90).ease(easeIn(1.5)),
      ),
    );
  }

  private _spin(angle: number, done: () => void, turn: (way: number) => Action): void {
    const turns = Tools.random(TURNS.least, TURNS.most);
    const way = angle - this.node.angle - 360 * turns;
    const from = this.node.angle;
    getHost().log('log', `doTurn cur:${from} toAngle:${angle} trunNum:${turns} byAngle:${way}`);
    startLoop(this.node, HUM);
    this.node.runAction(
      seq(
        turn(way),
        put({ angle }),
        call(() => {
          stopLoop(this.node, HUM);
          done();
        }),
      ),
    );
  }

  /** Whatever it was about to give, it never stops again. */
  breakLoose(): void {
    this.node.stopAllActions();
    startLoop(this.node, HUM);
    this.node.runAction(forever(rotateBy(LOOSE_TURN_TIME, -360)));
  }

  /** Whether the hand points at the sector, so many degrees wide, that is on top while the wheel stands at 0. */
  isTopUnder(hand: Node, sector = 90): boolean {
    const between = (((this.node.angle - hand.angle) % 360) + 360) % 360;
    return between <= sector / 2 || between >= 360 - sector / 2;
  }
}
