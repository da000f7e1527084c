import type { ResolutionRange } from '../Const';

/** What every view may be given besides the fields of its own. */
export interface ViewContext {
  /** The view's name in the registry; set by whoever creates it by name. */
  __viewName?: string;
  /** Name of the scene just entered. */
  viewName?: string;
  /** Seconds. */
  warpDelayTime?: number;
  /** The view's prefab stands and its members are bound. */
  fOnLoadFinished?: () => void;
  /** The view's prefab can't be had. Without this hook `fOnLoadFinished` is called, so that no opener waits for ever. */
  fOnLoadFailed?: (error: unknown) => void;
  fOnLoadingProgressUpate?: (done: number, total: number) => void;

  /** Opens and closes a dialog without its animation. */
  bImmediately?: boolean;
  /** Z order of a dialog. */
  globalDialogzIndex?: number;
  /** No interstitial when this dialog opens. */
  bDisableInt?: boolean;
  fOnDialogClose?: () => void;

  /** Design size of one scene, in place of the game's. */
  resolutionRange?: ResolutionRange;
}
