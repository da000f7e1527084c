import { type Action, Component, call, easeIn, easeOut, seq, tweenTo } from '@/engine';

/** From the deep to above the screen, in so many seconds each way. */
export const DEEP = -300;
const TOP = 500;
const SECONDS = 2;
/** From this height on it is drawn ever smaller instead, down to that size, and at the top only so much higher. */
const AFAR = { from: 190, scale: 0.5, rise: 36 };

/** Lets a shark leap straight up and dive back, head first both ways. */
export class Leap extends Component {
  bRising = true;

  /** Whatever it did ends; `then` follows when it is back. */
  from(x: number, then: Action): void {
    const { node } = this;
    node.stopAllActions();
    node.setPosition(x, DEEP);
    node.active = true;
    this.bRising = true;
    node.runAction(
      seq(
        tweenTo(SECONDS, { y: TOP }).ease(easeOut(2)),
        call(() => (this.bRising = false)),
        tweenTo(SECONDS, { y: DEEP }).ease(easeIn(2)),
        then,
      ),
    );
  }

  /** However high it leaps, one sees it. A finger and its words find it where it is drawn. */
  override update(): void {
    const { node } = this;
    const [body] = node.children;
    const share = Math.max(0, (node.y - AFAR.from) / (TOP - AFAR.from));
    const size = 1 - share * (1 - AFAR.scale);
    body.scaleX = size;
    body.scaleY = this.bRising ? size : -size;
    body.y = share * (AFAR.from + AFAR.rise - TOP);
    node.anchorY = 0.5 - body.y / node.height;
  }
}
