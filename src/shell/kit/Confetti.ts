import {
  all,
  Component,
  delay,
  destroySelf,
  moveBy,
  Node,
  quadIn,
  rotateBy,
  Sprite,
  scaleTo,
  seq,
  sineInOut,
  tweenBy,
} from '@/engine';
import { services, Tools } from '@/framework';

const SCRAPS = [1, 2, 3, 4, 5].map((i) => `2d/game/effect/confetti${i}`);

/** Throws scraps of paper over its node's place once, from above the screen. */
export class Confetti extends Component {
  count = 46;

  override onLoad(): void {
    for (let i = 0; i < this.count; i++) this._throw();
  }

  private _throw(): void {
    const { width, height } = services.screen;
    const scrap = new Node('confetti');
    scrap.addComponent(Sprite, { path: Tools.randomArr(SCRAPS)! });
    scrap.transient = true;
    scrap.setPosition((Tools.random() - 0.5) * width, height / 2 + 30);
    scrap.angle = Tools.random(360);
    const time = 1.8 + 1.6 * Tools.random();
    const fall = moveBy(time, 0, -height - 60).ease(quadIn);
    const sway = tweenBy(time, { x: (Tools.random() - 0.5) * 160 }).ease(sineInOut);
    const turn = rotateBy(time, 720 * (Tools.random() - 0.5));
    const flutter = seq(...[0.2, 1, 0.2, 1, 0.2, 1].map((y) => scaleTo(time / 6, 1, y)));
    const wait = delay(0.9 * Tools.random());
    scrap.runAction(seq(wait, all(fall, sway, turn, flutter), destroySelf()));
    this.node.addChild(scrap);
  }
}
