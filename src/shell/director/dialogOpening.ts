import { assets, getHost } from '@/engine';
import {
  DialogBase,
  getViewClass,
  LifeCycleMonitor,
  loadView,
  ViewBase,
  type ViewContext,
} from '@/framework';
import { createView } from '../frame/createView';
import { addCurtain } from '../frame/curtain';
import { getSceneRoot, getUIRoot } from '../frame/sceneTree';
import { hideLoadingTip, showLoadingTip } from '../widgets/loadingTip';
import { askToRetry } from './retryPanel';
import { showPercent } from './sceneChange';
import { turningEgg } from './sceneCovers';

/**
 * Opens a dialog by name and gives it. Of each but the got-item dialog there is one at a time. One whose code
 * has yet to arrive opens then, unless its scene has gone by that time, and can't be given.
 */
export function openDialog(
  name: string,
  context: object = {},
  openArgument?: boolean,
): DialogBase | null {
  return open(name, context, openArgument, () => {});
}

/** Opens a dialog behind a turning egg. */
export function openDialogWithEffect(
  name: string,
  context: object = {},
  onCovered?: () => void,
): void {
  if (isOpen(name)) return;
  const cover = turningEgg(addCurtain(6, 100));
  cover.close(() => {
    onCovered?.();
    open(name, context, true, () => cover.open(() => {}));
  });
}

/** Of all views that fill the screen only the topmost stays active. */
export function refreshFullscreenViewState(): void {
  const layers = [getSceneRoot(), getUIRoot()];
  const views = layers.flatMap((layer) => {
    const full = layer.children.filter(
      (node) => node instanceof ViewBase && node.isValid && node.isFullscreenView(),
    );
    return full.sort((a, b) => a.zIndex - b.zIndex);
  });
  for (const [i, view] of views.entries()) view.active = i === views.length - 1;
}

/** @param onSettled the dialog stands, or it is known that it won't */
function open(
  name: string,
  context: ViewContext,
  openArgument: boolean | undefined,
  onSettled: () => void,
): DialogBase | null {
  if (!getViewClass(name) && assets.exists(name, 'code')) {
    openOnArrival(name, context, openArgument, onSettled);
    return null;
  }
  const dialog = isOpen(name) ? null : makeDialog(name, context);
  if (!dialog) {
    onSettled();
    return null;
  }
  const settle = () => {
    hideLoadingTip('open_dialog');
    if (dialog.isFullscreenView()) refreshFullscreenViewState();
    onSettled();
  };
  showLoadingTip('open_dialog');
  context.fOnLoadFinished = settle;
  context.fOnLoadingProgressUpate = showPercent;
  // It may go with its scene before it has loaded.
  dialog.addComponent(LifeCycleMonitor, { fOnDestroy: settle });
  dialog.openDialog(openArgument);
  return dialog;
}

function openOnArrival(...order: Parameters<typeof open>): void {
  const [name, context, openArgument, onSettled] = order;
  const since = getHost().clock.now();
  const scene = getSceneRoot().children.at(-1);
  showLoadingTip('open_dialog');
  loadView(name).then((View) => {
    hideLoadingTip('open_dialog');
    const bTooLate = scene?.isValid === false;
    if (View && !bTooLate) {
      open(...order);
      return;
    }
    onSettled();
    if (bTooLate) return;
    const onRetry = () => openDialog(name, context, openArgument);
    askToRetry({ since, bBroken: true, onRetry, onBack() {} });
  });
}

function makeDialog(name: string, context: ViewContext): DialogBase | null {
  const view = createView(name, context);
  if (view instanceof DialogBase) return view;
  getHost().log('warn', 'mgrDirecotr.openDialog view not a dialog!', name);
  view?.destroy();
  return null;
}

function isOpen(dialog: string): boolean {
  if (dialog === 'vGotItemDialog' || !DialogBase.CUR_VIEWS[dialog]) return false;
  getHost().log('warn', `dialog ${dialog} have already create`);
  return true;
}
