import type { Vec2 } from '@/engine';
import { Const } from '@/framework';
import { getRoot } from '../frame/sceneTree';
import { vLoadingTip } from './vLoadingTip';

/** Who wants the loading tip shown at present. One tip serves them all. */
const routers = new Set<string>();
let tip: vLoadingTip | null = null;

/**
 * Covers the screen while something loads.
 * @param _position makes no difference: the tip stands in the middle
 * @param opacity of the shadow
 * @param delay seconds before it is seen; it keeps touches away from the start
 */
export function showLoadingTip(
  router: string,
  _position?: Vec2 | null,
  opacity = 150,
  delay = 0.2,
): void {
  const bShown = isShowingLoadingTip();
  if (!bShown) routers.clear();
  routers.add(router);
  if (bShown) return;
  tip = new vLoadingTip({ delay, opacity });
  getRoot().addChild(tip, Const.GLOBAL_ORDER_WARP + 4);
}

/** True when nobody wants the tip any more and it has gone. */
export function hideLoadingTip(router: string): boolean {
  routers.delete(router);
  if (routers.size) return false;
  tip?.destroy();
  tip = null;
  return true;
}

export function isShowingLoadingTip(): boolean {
  return !!tip?.isValid;
}

export function updateLoadingProgress(text: string): void {
  if (isShowingLoadingTip()) tip!.setText(text);
}
