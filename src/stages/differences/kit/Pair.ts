import { type Action, type Node, seq } from '@/engine';
import { type EventTouchEx, registerTouchHandler, unregisterTouchHandler } from '@/framework';
import { wobble } from '@/level/kit';

/** One thing in both pictures. What happens to one of its nodes happens to the other. */
export class Pair {
  readonly both: readonly [Node, Node];

  constructor(
    readonly left: Node,
    readonly right: Node,
  ) {
    this.both = [left, right];
  }

  /** The twin of one of the two. */
  union(node: Node): Node {
    return node === this.left ? this.right : this.left;
  }

  /** Mine in the picture in which that node of another pair lies. */
  beside(other: Pair, node: Node): Node {
    return node === other.left ? this.left : this.right;
  }

  map(pick: (node: Node, side: number) => Node): Pair {
    return new Pair(pick(this.left, 0), pick(this.right, 1));
  }

  /** A part of it, by name. */
  part(name: string): Pair {
    return this.map((node) => node.find(name)!);
  }

  get parents(): Pair {
    return this.map((node) => node.parent!);
  }

  set(values: Partial<Pick<Node, 'active' | 'angle' | 'opacity' | 'position' | 'x' | 'y'>>): void {
    for (const node of this.both) Object.assign(node, values);
  }

  /** Both begin these steps at once. `side` is 0 at the left and 1 at the right. */
  run(steps: (node: Node, side: number) => Action[]): void {
    for (const [side, node] of this.both.entries()) node.runAction(seq(...steps(node, side)));
  }

  stop(): void {
    for (const node of this.both) node.stopAllActions();
  }

  onTouch(touched: (event: EventTouchEx, node: Node) => void): void {
    for (const node of this.both) registerTouchHandler(node, (event) => touched(event, node));
  }

  /** What is pulled and doesn't come along shakes in both pictures. */
  onTap(tapped: (node: Node) => void): void {
    let before = this.left.position;
    this.onTouch((event, node) => {
      if (event.name === 'began') before = node.position;
      const hasComeAlong = node.x !== before.x || node.y !== before.y;
      if (event.isClick()) tapped(node);
      else if (event.isPull() && !hasComeAlong) for (const each of this.both) wobble(each);
    });
  }

  /** For what can be used once. */
  onFirstTap(tapped: () => void): void {
    this.onTap(() => {
      this.release();
      tapped();
    });
  }

  /** It takes no more touches: a tap on it is a wrong one from now on. */
  release(): void {
    for (const node of this.both) unregisterTouchHandler(node);
  }
}
