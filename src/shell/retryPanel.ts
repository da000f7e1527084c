import {
  type AssetFailure,
  assets,
  type Color,
  color,
  Graphics,
  isNetworkFault,
  Label,
  Node,
} from '@/engine';
import { Const, ScleableButton } from '@/framework';
import { addCurtain } from './curtain';

type Answer = () => void;

/** All that the open panel would try again. */
let retries: Answer[] = [];
let panel: Node | null = null;

/**
 * Says that something could not be loaded, over everything else, and lets the player try again. It is drawn
 * without any file, since files are what is missing.
 * @param onBack for a player who may also go on without
 */
export function askToRetry(onRetry: Answer, onBack?: Answer): void {
  retries.push(onRetry);
  if (panel?.isValid) return;
  panel = addCurtain(0, 255);
  panel.name = 'retryPanel';
  panel.zIndex = Const.GLOBAL_ORDER_WARP_SCENE_NODE;
  panel.addChild(plate(520, 260, 36, color('#ffffff')));
  panel.addChild(text('加载失败', 40, 62));
  panel.addChild(text('请检查网络后重试', 26, 8));
  if (onBack) panel.addChild(button('返回', -120, color('#8d99ae'), () => answer(onBack)));
  const retry = button('重试', onBack ? 120 : 0, color('#5fb365'), () => answer(...retries));
  panel.addChild(retry);
}

/** What a weak network kept back is asked for again when the player says so; those who wait for it wait on. */
export function retryFailedAssets(): void {
  assets.onFailure = ({ kind, error, retry }: AssetFailure) => {
    if (kind === 'sound' || kind === 'image' || !isNetworkFault(error.cause)) return false;
    askToRetry(retry);
    return true;
  };
}

function answer(...callbacks: Answer[]): void {
  retries = [];
  panel?.destroy();
  panel = null;
  for (const callback of callbacks) callback();
}

function plate(width: number, height: number, radius: number, fill: Color): Node {
  const node = new Node('plate');
  node.setContentSize(width, height);
  const graphics = node.addComponent(Graphics, { fillColor: fill });
  graphics.roundRect(-width / 2, -height / 2, width, height, radius);
  graphics.fill();
  return node;
}

function text(caption: string, fontSize: number, y: number, tint = color('#2b2340')): Node {
  const node = new Node('text');
  node.y = y;
  node.color = tint;
  node.addComponent(Label, { fontSize, text: caption });
  return node;
}

function button(caption: string, x: number, fill: Color, onClick: Answer): Node {
  const node = plate(180, 66, 33, fill);
  node.setPosition(x, -70);
  node.addChild(text(caption, 30, 0, color('#ffffff')));
  node.addComponent(ScleableButton).registerOnTouchCallback((event) => {
    if (event.isClick()) onClick();
  });
  return node;
}
