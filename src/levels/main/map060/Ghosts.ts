import {
  type Action,
  all,
  Component,
  call,
  delay,
  fadeTo,
  meanwhile,
  type Node,
  on,
  put,
  repeat,
  seq,
  tweenTo,
} from '@/engine';
import { Tools } from '@/framework';
import { animate, cutScene, say, vanish } from '@/level/kit';

/** Pixels from the hero's middle to where a nose touches the finger. */
const AT_FINGER = 95;

/** The layer of those who haunt the path. It is shown while they are out. */
export class Ghosts extends Component {
  get areOut(): boolean {
    return this.node.active;
  }

  /** A step: they appear around somebody. */
  gather(around: Node): Action {
    const close = call(() => {
      this.node.active = true;
      this.node.x = around.x;
    });
    return seq(close, this._fade(0, 255));
  }

  /** A step: one of the two at his height, another each night, sniffs at the finger on him. */
  sniff(line: string, night: number): Action {
    const [nose, side] = night % 2 ? [this.node.children[3], -1] : [this.node.children[2], 1];
    const [home, near] = [nose.x, side * AT_FINGER];
    const sniffs = seq(tweenTo(0.1, { x: near + 6 * side }), tweenTo(0.1, { x: near }));
    return seq(
      on(nose, tweenTo(0.35, { x: near })),
      meanwhile(say(nose, line)),
      on(nose, repeat(4, sniffs), tweenTo(0.35, { x: home })),
    );
  }

  leave(): Action {
    return seq(all(this._fade(255, 0), delay(0.4)), vanish(this.node));
  }

  say(line: string): void {
    cutScene(this.node.parent!, say(this.node.children[0], line));
  }

  scare(line: string): void {
    for (const ghost of this.node.children) animate(ghost, 'boo');
    this.say(line);
  }

  private _fade(from: number, to: number): Action {
    const each = (ghost: Node) =>
      on(ghost, put({ opacity: from }), delay(Tools.random() * 0.1), fadeTo(0.3, to));
    return all(...this.node.children.map(each));
  }
}
