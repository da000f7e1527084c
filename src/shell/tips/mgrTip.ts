import {
  all,
  Camera,
  type Color,
  call,
  clone,
  color,
  destroySelf,
  fadeIn,
  fadeOut,
  type Node,
  RenderTexture,
  scaleTo,
  seq,
  type Vec2,
} from '@/engine';
import { type DialogBase, LayerColor, Manager, Timer } from '@/framework';
import type { GotItem } from '../above';
import { mgrChannel } from '../bridge/mgrChannel';
import { mgrDirector } from '../director/mgrDirector';
import { showCoinGetEffect, showCoinGetEffect1 } from '../effects/coinEffects';
import { playAnimNodeOnce, playParticleOnce, playSpineOnce } from '../effects/oneShots';
import { createView } from '../frame/createView';
import { blockTouches } from '../frame/curtain';
import { getCanvas } from '../frame/sceneTree';
import { screen } from '../frame/screen';
import { getTipIconRootNode, getTipRootNode } from '../frame/tipRoots';
import { mgrCop } from '../tables/mgrCop';
import {
  hideLoadingTip,
  isShowingLoadingTip,
  showLoadingTip,
  updateLoadingProgress,
} from '../widgets/loadingTip';
import { vMark } from '../widgets/vMark';
import { vMsgTip } from '../widgets/vMsgTip';
import {
  areAllGotItemsShown,
  forgetGotItems,
  queueGotItem,
  queueGotItems,
  showGotItems,
} from './gotItemQueues';

type Callback = (() => void) | null | undefined;

interface MsgTip {
  text: string;
  startPosition?: Vec2;
  color?: Color;
  outlineColor?: Color;
  deltaY?: number;
}

/** Seconds between two message tips. */
const MSG_TIP_SPAN = 1;

/** Shows the player short messages, questions, received things and effects that play once. */
export class mgrTip extends Manager {
  static msgTipQueue: MsgTip[] = [];
  static msgTipTimer: Timer | null = null;
  static waitingDialog: DialogBase | null = null;
  static nativeAdBanner: Node | null = null;
  static jumpOtherGameBanner: Node | null = null;

  static override init(): void {
    super.init();
    mgrTip.msgTipQueue = [];
    mgrTip.msgTipTimer = null;
    forgetGotItems();
  }

  static override onLoad(): void {
    super.onLoad();
    // Dialogs that went with their scene didn't close, so their queues wait.
    this.registerListeners({ MSG_WARP_SCENE_COMPLETED: showGotItems });
  }

  static readonly getTipRootNode = getTipRootNode;
  static readonly getTipIconRootNode = getTipIconRootNode;

  // --- message tips

  /** A floating text, one a second; one that waits already is not queued again. */
  static showMsgTip(
    text: string,
    startPosition?: Vec2,
    color?: Color,
    outlineColor?: Color,
    deltaY?: number,
  ): void {
    if (mgrTip.msgTipQueue.some((tip) => tip.text === text)) return;
    mgrTip.msgTipQueue.push({ text, startPosition, color, outlineColor, deltaY });
    if (mgrTip.msgTipTimer) return;
    mgrTip.msgTipTimer = Timer.callLoop(MSG_TIP_SPAN, () => mgrTip._showNextMsgTip(), true);
    mgrTip._showNextMsgTip();
  }

  private static _showNextMsgTip(): void {
    const next = mgrTip.msgTipQueue.shift();
    if (!next) {
      mgrTip.msgTipTimer?.stop();
      mgrTip.msgTipTimer = null;
      return;
    }
    const tip = new vMsgTip();
    tip.setText(next.text);
    if (next.color) tip.setColorEx(next.color, next.outlineColor);
    const start = next.startPosition ?? { x: 0.5 * screen.width, y: 0.75 * screen.height };
    tip.play(start, next.deltaY);
  }

  // --- questions

  static alertPrompt0(title: string, content: string): DialogBase {
    return mgrTip._prompt(title, content, []);
  }

  static alertPrompt(
    title: string,
    content: string,
    text: string,
    callback?: Callback,
  ): DialogBase {
    return mgrTip._prompt(title, content, [text], [callback]);
  }

  static alertPrompt2(
    title: string,
    content: string,
    text1: string,
    text2: string,
    callback1?: Callback,
    callback2?: Callback,
    bAd = false,
  ): DialogBase {
    return mgrTip._prompt(title, content, [text1, text2], [callback1, callback2], bAd);
  }

  /** The prompt has buttons for the first two only. */
  static alertPrompt3(
    title: string,
    content: string,
    text1: string,
    text2: string,
    text3: string,
    ...callbacks: Callback[]
  ): DialogBase {
    return mgrTip._prompt(title, content, [text1, text2, text3], callbacks);
  }

  private static _prompt(
    title: string,
    content: string,
    btnTexts: string[],
    callbacks: Callback[] = [],
    bAd = false,
  ): DialogBase {
    return openPrompt('vPromptDialog', { title, content, btnTexts, callbacks, bAd });
  }

  static alertCloseablePrompt(
    title: string,
    content: string,
    cancelText: string,
    confirmText: string,
    callback?: () => unknown,
    bAd = false,
  ): DialogBase {
    if (mgrCop.getNumberValue('b_native_banner_button_show11') !== 1) {
      const confirm = callback && (() => void callback());
      return mgrTip.alertPrompt2(title, content, cancelText, confirmText, null, confirm, bAd);
    }
    const context = { title, content, btnText: confirmText, callback, bAd };
    return openPrompt('vPromptDialogWithNativeBannerButton', context);
  }

  static openWaitingDialog(title = '提示', content = '请稍候...', btnText = '取消'): void {
    if (mgrTip.isWaitingDialogOpened()) return;
    mgrTip.waitingDialog = openPrompt('vPromptDialog', { title, content, btnTexts: [btnText] });
  }

  static closeWaitingDialog(): void {
    mgrTip.waitingDialog?.closeDialog(true);
    mgrTip.waitingDialog = null;
  }

  /** One that went with its scene is no longer open. */
  static isWaitingDialogOpened(): boolean {
    return !!mgrTip.waitingDialog?.isValid;
  }

  // --- loading

  static readonly showLoadingTip = showLoadingTip;
  static readonly hideLoadingTip = hideLoadingTip;
  static readonly isShowingLoadingTip = isShowingLoadingTip;
  static readonly updateLoadingProgress = updateLoadingProgress;

  // --- received things

  static addGotItemTip(
    itemId: number,
    amount: number,
    amountSteps?: [number, number][],
    customerContext?: object,
  ): void {
    queueGotItem({ itemId, amount, amountSteps, customerContext });
  }

  /** Like `addGotItemTip`, before all that wait. */
  static insertGotItemTip(
    itemId: number,
    amount: number,
    amountSteps?: [number, number][],
    customerContext?: object,
  ): void {
    queueGotItem({ itemId, amount, amountSteps, customerContext }, true);
  }

  static addGotItemTipGroup(items: readonly GotItem[]): void {
    queueGotItems(items);
  }

  static isAllGotItemTipDisplayed(): boolean {
    return areAllGotItemsShown();
  }

  /** Several things in one dialog. */
  static showGetItems(ids: readonly number[], callback?: () => void): void {
    const context = { ids, fOnDialogClose: () => callback?.() };
    mgrDirector.openDialog('vGotItemDialog', context);
  }

  // --- effects that play once

  static readonly playSpineOnce = playSpineOnce;
  static readonly playAnimNodeOnce = playAnimNodeOnce;
  static readonly playParticleOnce = playParticleOnce;

  /** A large pale copy of the node shrinks into it. */
  static playNodeGhost(node: Node, factor = 2.5): void {
    if (!node.parent) return;
    const ghost = clone(node);
    ghost.setScale(node.scaleX * factor, node.scaleY * factor);
    ghost.opacity = 150;
    node.parent.addChild(ghost);
    const shrink = all(scaleTo(0.5, node.scaleX, node.scaleY), fadeOut(0.5));
    ghost.runAction(seq(shrink, destroySelf()));
  }

  /** The whole screen takes a colour and loses it again. */
  static playLight(tint = color('#000000'), onCovered?: Callback, onEnd?: Callback): void {
    const light = new LayerColor(tint);
    light.setContentSize(screen.fullWidth, screen.fullHeight);
    light.opacity = 0;
    blockTouches(light);
    getTipRootNode().addChild(light);
    const steps = [
      fadeIn(0.2),
      call(() => onCovered?.()),
      fadeOut(0.2),
      call(() => onEnd?.()),
      destroySelf(),
    ];
    light.runAction(seq(...steps));
  }

  static readonly showCoinGetEffect = showCoinGetEffect;
  static readonly showCoinGetEffect1 = showCoinGetEffect1;

  // --- pictures of the screen

  /** The screen as it is. */
  static screenShot(): RenderTexture {
    const texture = new RenderTexture(screen.fullWidth, screen.fullHeight);
    const camera = getCanvas().getComponentInChildren(Camera)!;
    const target = camera.targetTexture;
    camera.targetTexture = texture;
    camera.render();
    camera.targetTexture = target;
    return texture;
  }

  /** A node alone, its origin in the middle. */
  static screenShotNode(node: Node, width: number, height: number): RenderTexture {
    const texture = new RenderTexture(width, height);
    const { position } = node;
    node.setPosition(0, 0);
    texture.draw(node);
    node.position = position;
    return texture;
  }

  // --- marks

  /** A red dot at the icon's upper right corner while there is something to count. */
  static setCountBadgeValue(node: Node, count: number, dx = -5, dy = -5, scale = 1): void {
    const known = node.getChildByName('vMark') as vMark | null;
    if (count <= 0) {
      known?.destroy();
      return;
    }
    const mark = known ?? node.addChild(new vMark(), 99, 'vMark');
    mark.setPosition((node.width / 2) * 0.8 + dx, (node.height / 2) * 0.8 + dy);
    mark.scale = scale;
    mark.setCount(count);
  }

  // --- promotion

  /** A strip with other games, unless there is one already. */
  static showJumpOtherGameBanner(parent: Node, offset: Vec2 = { x: 0, y: 0 }): void {
    if (mgrTip.jumpOtherGameBanner?.isValid || !mgrChannel.canGameInterPush3()) return;
    mgrTip.jumpOtherGameBanner = createView('vGuessYouLike', { ...offset });
    if (mgrTip.jumpOtherGameBanner) parent.addChild(mgrTip.jumpOtherGameBanner);
  }

  static hideJumpOtherGameBanner(): void {
    mgrTip.jumpOtherGameBanner?.destroy();
    mgrTip.jumpOtherGameBanner = null;
  }

  static showJumpOtherGameVertical(parent: Node): void {
    const strip = mgrChannel.canGameInterPush4() ? createView('vGuessYouLikeVertical') : null;
    if (strip) parent.addChild(strip);
  }

  /** The strip goes with its parent. */
  static hideJumpOtherGameVertical(): void {}

  /** Puts the native advertisement at the bottom of the design area. */
  static showNativeBanner(adEventId: string, parent: Node, offset: Vec2 = { x: 0, y: 0 }): void {
    const known = mgrTip.nativeAdBanner?.isValid ? mgrTip.nativeAdBanner : null;
    const banner = known ?? createView('vNativeBanner', { adEventId });
    if (!banner) return;
    mgrTip.nativeAdBanner = banner;
    if (!known) parent.addChild(banner);
    banner.setPosition(offset.x, (banner.height - screen.height) / 2 + offset.y);
    banner.active = true;
  }

  static hideNativeBanner(): void {
    mgrTip.nativeAdBanner?.destroy();
    mgrTip.nativeAdBanner = null;
  }
}

/** Past the director, which would allow only one at a time. */
function openPrompt(name: string, context: object): DialogBase {
  const prompt = createView(name, context) as DialogBase;
  prompt.openDialog();
  return prompt;
}
