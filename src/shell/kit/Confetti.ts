import {
  all,
  Component,
  cubicOut,
  delay,
  destroySelf,
  moveBy,
  Node,
  quadIn,
  rotateBy,
  Sprite,
  scaleTo,
  seq,
} from '@/engine';
import { services, Tools } from '@/framework';

const SCRAPS = [1, 2, 3, 4, 5].map((i) => `2d/game/effect/confetti${i}`);
/** Seconds until the bang, and those in which the scraps fly apart. */
const BANG = 0.2;
const BURST = 0.6;

/** Scraps of paper burst out from behind its node's place once, and rain down. */
export class Confetti extends Component {
  count = 56;

  override onLoad(): void {
    for (let i = 0; i < this.count; i++) this._throw();
  }

  private _throw(): void {
    const { width, height } = services.screen;
    const scrap = new Node('confetti');
    scrap.addComponent(Sprite, { path: Tools.randomArr(SCRAPS)! });
    scrap.transient = true;
    scrap.angle = Tools.random(360);
    const fallTime = 1.8 + 1.6 * Tools.random();
    const aside = (Tools.random() - 0.5) * width * 1.1;
    const up = height * (0.1 + 0.45 * Tools.random());
    const burst = moveBy(BURST, aside, up).ease(cubicOut);
    const fall = moveBy(fallTime, (Tools.random() - 0.5) * 160, -height - up).ease(quadIn);
    const time = BURST + fallTime;
    const turn = rotateBy(time, 900 * (Tools.random() - 0.5));
    const flutter = seq(...[0.2, 1, 0.2, 1, 0.2, 1].map((y) => scaleTo(time / 6, 1, y)));
    scrap.runAction(seq(delay(BANG), all(seq(burst, fall), turn, flutter), destroySelf()));
    this.node.addChild(scrap);
  }
}
