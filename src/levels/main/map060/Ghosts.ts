import {
  type Action,
  all,
  Component,
  call,
  delay,
  fadeTo,
  type Node,
  on,
  put,
  seq,
} from '@/engine';
import { Tools } from '@/framework';
import { animate, cutScene, say, vanish } from '@/level/kit';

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

  leave(): Action {
    return seq(all(this._fade(255, 0), delay(0.4)), vanish(this.node));
  }

  scare(line: string): void {
    for (const ghost of this.node.children) animate(ghost, 'boo');
    cutScene(this.node.parent!, say(this.node.children[2], line, { toThe: 'right' }));
  }

  private _fade(from: number, to: number): Action {
    const each = (ghost: Node) =>
      on(ghost, put({ opacity: from }), delay(Tools.random() * 0.1), fadeTo(0.3, to));
    return all(...this.node.children.map(each));
  }
}
