import { backIn, backOut, call, delay, moveBy, type Node, scaleTo, seq, until } from '@/engine';

const POP = 0.2;

/** Drops from above the screen into its place. */
export function dropIn(node: Node): void {
  node.y += 200;
  node.runAction(moveBy(POP, 0, -200));
}

/** One after another they spring up, the first after `wait` seconds. */
export function popIn(nodes: readonly Node[], wait: number): void {
  for (const [i, node] of nodes.entries()) {
    node.scale = 0;
    node.runAction(seq(delay(wait + 0.1 * i), scaleTo(POP, 1).ease(backOut)));
  }
}

/** They make room for what is to be seen. */
export function popOut(nodes: readonly Node[]): void {
  for (const node of nodes) {
    node.stopAllActions();
    node.runAction(scaleTo(POP, 0).ease(backIn));
  }
}

/**
 * Springs up after a second, or later when it may, and goes again. What it is to do before it shows is done only then.
 */
export function popUpForAWhile(node: Node, may: () => boolean, before: () => void): void {
  node.scale = 0;
  const grow = scaleTo(POP, 1).ease(backOut);
  const shrink = scaleTo(POP, 0).ease(backIn);
  node.runAction(seq(delay(1), until(may), call(before), grow, delay(3), shrink));
}
