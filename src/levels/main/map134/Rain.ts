import { Component, call, delay, forever, Node, Sprite, scaleTo, seq, tweenTo } from '@/engine';
import { Tools } from '@/framework';

/** Height from which drops fall, their px/s, and between which heights they land. */
const FALL = { from: 400, speed: 500, lowest: -260, highest: -100 };

/** Falls over the width of its node. */
export class Rain extends Component {
  override onLoad(): void {
    for (let left = Tools.random(150, 200); left > 0; left--) this._addDrop();
  }

  private _addDrop(): void {
    const half = this.node.width / 2;
    const drop = this.node.addChild(new Node('drop'));
    const y = Tools.random(FALL.lowest, FALL.highest);
    const gather = call(() => {
      drop.scale = 1;
      drop.setPosition(Tools.random(-half, half), FALL.from);
    });
    const fall = tweenTo((FALL.from - y) / FALL.speed, { y });
    drop.addComponent(Sprite, { path: '2d/map134/drop' });
    drop.runAction(forever(seq(gather, delay(Tools.random(0, 200) / 100), fall, scaleTo(0.2, 0))));
  }
}
