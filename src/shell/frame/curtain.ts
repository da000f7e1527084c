import { getHost, type Node, NodeTouch } from '@/engine';
import { Const, LayerColor, registerTouchHandler } from '@/framework';
import { getRoot } from './sceneTree';
import { screen } from './screen';

/** A layer over everything, which keeps touches from what lies beneath. */
export function addCurtain(order: number, opacity = 255): LayerColor {
  const curtain = new LayerColor({ r: 0, g: 0, b: 0 });
  // Wider than the frame: the window may change its shape while the curtain is down.
  curtain.setContentSize(2 * screen.fullWidth, 2 * screen.fullHeight);
  curtain.opacity = opacity;
  blockTouches(curtain);
  getRoot().addChild(curtain, Const.GLOBAL_ORDER_WARP + order);
  return curtain;
}

/** @param line what the log says of each touch */
export function blockTouches(node: Node, line = ' touch loading mask '): void {
  if (node.hasListener(NodeTouch.start)) return;
  registerTouchHandler(node, () => getHost().log('log', line));
}
