import { backOut, type Node, scaleTo } from '@/engine';

const tickOf = (entry: Node) => entry.getChildByName('done')!;

export const isTicked = (entry: Node): boolean => tickOf(entry).active;

/** Marks an entry of a panel as done. */
export function tick(entry: Node): void {
  const mark = tickOf(entry);
  mark.active = true;
  mark.scale = 2;
  mark.runAction(scaleTo(0.3, 1).ease(backOut));
}
