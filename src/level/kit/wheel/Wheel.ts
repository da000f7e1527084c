import { Component, call, getHost, type Node, put, quadInOut, rotateBy, seq } from '@/engine';
import { Tools } from '@/framework';
import { mgrSound } from '@/shell/sound/mgrSound';

const HUM = 115;
/** Whole turns before it stops, and the seconds that each takes. */
const TURNS = { least: 5, most: 8 };
const TURN_TIME = 0.5;

/** A wheel of fortune, which hums while it spins. */
export class Wheel extends Component {
  /** Spins until it stands at an angle. */
  spinTo(angle: number, done: () => void): void {
    const turns = Tools.random(TURNS.least, TURNS.most);
    const way = angle - this.node.angle - 360 * turns;
    const from = this.node.angle;
    getHost().log('log', `doTurn cur:${from} toAngle:${angle} trunNum:${turns} byAngle:${way}`);
    mgrSound.play(HUM);
    this.node.runAction(
      seq(
        rotateBy((Math.abs(way) / 360) * TURN_TIME, way).ease(quadInOut),
        put({ angle }),
        call(() => {
          mgrSound.stop(HUM);
          done();
        }),
      ),
    );
  }

  /** Whether the hand points at the quarter that is on top while the wheel stands at 0. */
  isTopUnder(hand: Node): boolean {
    const between = (((this.node.angle - hand.angle) % 360) + 360) % 360;
    return between <= 45 || between >= 315;
  }

  override onDestroy(): void {
    mgrSound.stop(HUM);
  }
}
