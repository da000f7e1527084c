import { type Action, Component, call, color, easeIn, easeOut, seq, tweenTo } from '@/engine';

/** From the deep to above the screen, in so many seconds each way. */
export const DEEP = -300;
const TOP = 500;
const SECONDS = 2;

/** Lets a shark leap straight up and dive back, head first both ways. */
export class Leap extends Component {
  bRising = true;
  /** Of who dives past one that rises. */
  tint = color('#ffffff');

  /** Whatever it did ends; `then` follows when it is back. */
  from(x: number, then: Action): void {
    const { node } = this;
    node.stopAllActions();
    node.setPosition(x, DEEP);
    node.active = true;
    this.head(true);
    node.runAction(
      seq(
        tweenTo(SECONDS, { y: TOP }).ease(easeOut(2)),
        call(() => this.head(false)),
        tweenTo(SECONDS, { y: DEEP }).ease(easeIn(2)),
        then,
      ),
    );
  }

  head(bRising: boolean): void {
    this.bRising = bRising;
    const [body] = this.node.children;
    body.scaleY = bRising ? 1 : -1;
    body.children.at(-1)!.color = bRising ? color('#ffffff') : this.tint;
  }
}
