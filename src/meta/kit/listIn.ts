import { type Node, NodeEvent } from '@/engine';
import { type IReuseLayouter, ReuseList } from '@/framework';

/** A list that fills its area and stays as large as that; each cell holds one view. */
export function listIn<Data, View extends Node>(
  area: Node,
  layouter: IReuseLayouter,
  make: () => View,
  fill: (view: View, data: Data) => void,
): ReuseList<Data> {
  const list = new ReuseList<Data>()
    .setLayouter(layouter)
    .setCreator((cell) => cell.addChild(make()))
    .setSetter((cell, data) => fill(cell.children[0] as View, data));
  area.addChild(list);
  const fit = () => list.setContentSize(area.width, area.height);
  fit();
  area.on(NodeEvent.sizeChanged, fit, list);
  return list;
}
