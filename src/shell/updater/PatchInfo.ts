import type { Patch } from './PatchHost';

/** Of the package, and later of the newest patch. */
export interface PatchInfo {
  VERSION?: string;
  B_ID?: string | number;
  P_ID?: string | number;
  CHANNEL?: string;
  GIT_HASH?: string;
  HOST?: string;
  PATCH_PATH?: string;
  APP?: string;
  PATCH_INFO_FILENAME?: string;
  PATCH_LIST?: Patch[];
  CONF?: { LOGO_TEXTURES?: string[] };
}

export type UpdaterMessage =
  | 'UPDATER_UI_MSG_GET_VERSION'
  | 'UPDATER_UI_MSG_DOWNLOAD_PROGRESS'
  | 'UPDATER_UI_MSG_DOWNLOAD_SUCCESS'
  | 'UPDATER_UI_MSG_ENTER_NEXT_SCENE'
  | 'UPDATER_UI_MSG_PLAY_LOGO_BEGIN'
  | 'UPDATER_UI_MSG_PLAY_LOGO_END';

export interface DownloadProgress {
  /** Shares of all bytes of the current patch, and of all patches. */
  bytePercent: number;
  filePercent: number;
  patchCount: number;
  patchIdx: number;
}

export type OnUiMsg = (message: UpdaterMessage, data?: DownloadProgress) => void;
