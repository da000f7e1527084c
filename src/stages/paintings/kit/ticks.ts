import { backOut, type Node, scaleTo } from '@/engine';

const tickOf = (entry: Node) => entry.getChildByName('done')!;

export const isTicked = (entry: Node): boolean => tickOf(entry).active;

/** Only the slots of props have an arrow: a ring on the painting doesn't tell which of them is wanted. */
export function pointAt(entry: Node, bShown = true): void {
  const arrow = entry.getChildByName('arrow');
  if (arrow) arrow.active = bShown;
}

/** Marks an entry of a panel as done. */
export function tick(entry: Node): void {
  pointAt(entry, false);
  const mark = tickOf(entry);
  mark.active = true;
  mark.scale = 2;
  mark.runAction(scaleTo(0.3, 1).ease(backOut));
}
