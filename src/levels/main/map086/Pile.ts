import { Component, Node, Sprite } from '@/engine';

const BRICK = { width: 36, height: 20 };
/** Bricks in each row of a stack, from the ground up. */
const ROWS = [6, 5, 4, 3, 2];
const STACKS = 4;
/** With the four that stand there at first, these make 10000 bricks. */
const REFILLS = 496;

/** Four stacks, one half behind the other. They take turns, so that the pile never seems to shrink or to grow. */
export class Pile extends Component {
  bFull = false;

  private _stacks: Node[] = [];
  /** Stacks that have been used up, or filled. */
  private _turns = 0;

  override onLoad(): void {
    this._stacks = Array.from({ length: STACKS }, (_, i) => this._layOut(i));
    if (this.bFull) for (const stack of this._stacks) this.initBlocks(stack);
  }

  /** The topmost brick. An empty stack goes behind the others, and is full again. */
  nextBrick(): Node | undefined {
    const topOf = (stack: Node) => stack.children.flatMap((slot) => slot.children).pop();
    const stack = this._current;
    if (!topOf(stack) && ++this._turns <= REFILLS) {
      stack.zIndex = -STACKS - this._turns;
      this.initBlocks(stack);
    }
    return topOf(this._current);
  }

  /** The lowest free place. After a full stack the next comes to the front, and is empty again. */
  nextSlot(): Node {
    const freeIn = (stack: Node) => stack.children.find((slot) => slot.children.length === 0);
    if (!freeIn(this._current)) {
      this._turns++;
      this._current.zIndex = this._turns;
      for (const slot of this._current.children) slot.destroyAllChildren();
    }
    return freeIn(this._current)!;
  }

  private get _current(): Node {
    return this._stacks[this._turns % STACKS];
  }

  private _layOut(index: number): Node {
    const stack = this.node.getChildByName('stacks')!.addChild(new Node('stack'), -index);
    stack.x = ((index - (STACKS - 1) / 2) * BRICK.width) / 2;
    for (const [row, count] of ROWS.entries()) {
      for (let i = 0; i < count; i++) {
        const slot = stack.addChild(new Node('slot'));
        slot.setPosition((i - (count - 1) / 2) * BRICK.width, (row + 0.5) * BRICK.height);
      }
    }
    return stack;
  }

  private initBlocks(stack: Node): void {
    for (const slot of stack.children) {
      slot.addChild(new Node('brick')).addComponent(Sprite, { path: '2d/map086/brick' });
    }
  }
}
