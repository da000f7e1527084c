import { Component, call, delay, Skeleton, seq } from '@/engine';
import { registerTouchHandler, Tools } from '@/framework';

/** Lets a figure do something of its own now and then, and whenever it is tapped. */
export class Antics extends Component {
  /** One is chosen at a time; several names in one text follow each other. */
  movements: string[] = [];
  rest = 'idle';
  /** Seconds between two of them: at least this, and up to twice as much. */
  pause = 3;

  override onLoad(): void {
    registerTouchHandler(this.node, (event) => {
      if (event.isClick()) this.act();
    });
    this._rest();
  }

  act(): void {
    const skeleton = this.node.getComponent(Skeleton)!;
    const [first, ...others] = Tools.randomArr(this.movements)!.split(' ');
    skeleton.setAnimation(first, false);
    for (const name of others) skeleton.addAnimation(name, false);
    skeleton.addAnimation(this.rest, true);
    this._rest();
  }

  private _rest(): void {
    this.node.stopAllActions();
    const wait = delay(this.pause * (1 + Tools.random()));
    this.node.runAction(
      seq(
        wait,
        call(() => this.act()),
      ),
    );
  }
}
