import {
  type AssetFailure,
  assets,
  color,
  Graphics,
  getHost,
  isGone,
  isLost,
  Label,
  Node,
} from '@/engine';
import { Const, LifeCycleMonitor, ScleableButton } from '@/framework';
import { addCurtain } from '../frame/curtain';
import { getSceneRoot } from '../frame/sceneTree';

type Answer = () => void;

/** In which the game begins. Nobody can go back to them. */
const FIRST_SCENES = new Set(['vFirstScene', 'vLoadingScene']);

const WHITE = color('#ffffff');
/** Of all cards and buttons: the face, and the edge that it stands on. */
const CARD = { face: WHITE, edge: color('#3d5a80') };
const GREEN = { face: color('#58c26a'), edge: color('#3e9f55') };
const BLUE = { face: color('#4aa3e0'), edge: color('#3280bd') };
const EDGE = 6;

interface Question {
  /** When that which failed was asked for, in seconds since the epoch. */
  since: number;
  /** The network is not to blame. */
  bBroken?: boolean;
  onRetry: Answer;
  /** For a player who goes on without it, where there is a scene to go back to. */
  onBack?: Answer;
}

/** What the open panel asks about. */
const questions: Question[] = [];
let panel: Node | null = null;
let wentBackAt = 0;

/** Called when the player goes back to what there is. */
export const goingBack = new Set<Answer>();

/**
 * Says that something could not be loaded, over everything else, and lets the player try again. It is drawn
 * without any file, since files are what is missing. False when the player has gone back since it was asked for.
 */
export function askToRetry(question: Question): boolean {
  if (question.since <= wentBackAt) return false;
  questions.push(question);
  if (!panel?.isValid) panel = openPanel(question);
  return true;
}

const hasGameBegun = () => !getSceneRoot().children.some(({ name }) => FIRST_SCENES.has(name));

/** What a weak network kept back is asked for again when the player says so; those who wait for it wait on. */
export function retryFailedAssets(): void {
  wentBackAt = 0;
  assets.onFailure = ({ kind, error: { cause }, since, retry, giveUp }: AssetFailure) => {
    if (kind === 'sound' || kind === 'image' || !(isLost(cause) || isGone(cause))) return false;
    const onRetry = isGone(cause) ? () => getHost().restart() : retry;
    return askToRetry({ since, onRetry, onBack: giveUp });
  };
}

function openPanel({ onBack, bBroken }: Question): Node {
  const bBack = !!onBack && hasGameBegun();
  const shade = addCurtain(0);
  shade.nodeSprite.opacity = 160;
  shade.name = 'retryPanel';
  // It may come in the middle of a stage.
  shade.addComponent(LifeCycleMonitor, { fOnDestroy: getSceneRoot().rest() });
  shade.zIndex = Const.GLOBAL_ORDER_WARP_SCENE_NODE;
  shade.addChild(plate(520, 260, 28, CARD));
  shade.addChild(text('加载失败', 40, 62));
  shade.addChild(text(bBroken ? '出了点小问题，再试一次吧' : '请检查网络后重试', 26, 8));
  if (bBack) shade.addChild(button('返回', -120, BLUE, goBack));
  shade.addChild(button('重试', bBack ? 120 : 0, GREEN, tryAgain));
  return shade;
}

function tryAgain(): void {
  for (const { onRetry } of close()) onRetry();
}

function goBack(): void {
  wentBackAt = getHost().clock.now();
  for (const hear of [...goingBack]) hear();
  for (const { onBack } of close()) onBack?.();
}

function close(): Question[] {
  panel?.destroy();
  return questions.splice(0);
}

function plate(width: number, height: number, radius: number, { face, edge }: typeof CARD): Node {
  const node = new Node('plate');
  node.setContentSize(width, height);
  const graphics = node.addComponent(Graphics);
  for (const [fillColor, drop] of [
    [edge, EDGE],
    [face, 0],
  ] as const) {
    graphics.fillColor = fillColor;
    graphics.roundRect(-width / 2, -height / 2 - drop, width, height, radius);
    graphics.fill();
  }
  return node;
}

function text(caption: string, fontSize: number, y: number, tint = color('#2b2340')): Node {
  const node = new Node('text');
  node.y = y;
  node.color = tint;
  // With room for the letters of any font: the game's own may be what is missing.
  node.setContentSize(480, 60);
  node.addComponent(Label, { fontSize, text: caption, overflow: 'shrink' });
  return node;
}

function button(caption: string, x: number, look: typeof CARD, onClick: Answer): Node {
  const node = plate(190, 64, 22, look);
  node.setPosition(x, -70);
  node.addChild(text(caption, 30, 0, WHITE));
  node.addComponent(ScleableButton).registerOnTouchCallback((event) => {
    if (event.isClick()) onClick();
  });
  return node;
}
