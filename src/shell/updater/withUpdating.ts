import { getHost, type StopFunction } from '@/engine';
import { Const, qv, readJson } from '@/framework';
import { mgrSound } from '../sound/mgrSound';
import { isGenuine } from './isGenuine';
import type { Patch, PatchHost } from './PatchHost';
import type { DownloadProgress, PatchInfo, UpdaterMessage } from './PatchInfo';

/** Address of the newest description, with places for host, path, program, channel and file. */
const URL_TEMPLATE: string = import.meta.env.VITE_PATCH_URL ?? '';

const stored = (key: string) => getHost().storage.get(key) ?? '';
const store = (key: string, value: unknown) => getHost().storage.set(key, String(value ?? ''));
const whole = (value: unknown) => Number.parseInt(String(value), 10) || 0;
const log = (...parts: unknown[]) => getHost().log('log', ...parts);
const warn = (...parts: unknown[]) => getHost().log('warn', ...parts);

const isEncrypted = (url: string) => url.startsWith('https://');

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks this of every class that is built upon
type Constructor = new (...args: any[]) => object;

/**
 * A class that brings a native build up to date before the game begins: newer patches are fetched over an encrypted
 * line, and applied when they bear the maker's signature. Whatever goes wrong, the game starts with what it has.
 */
export function withUpdating<Base extends Constructor>(base: Base) {
  return class extends base {
    /** Seconds for the newest description to arrive. */
    readonly TIMEOUT = 5;
    patchInfo: PatchInfo | null = null;
    localPid = 0;
    bNeedRestart = false;
    bGameStarted = false;

    _host: PatchHost | null = null;
    _template = URL_TEMPLATE;
    _isGenuine = isGenuine;
    private _stopRequest: StopFunction | null = null;
    private _stopTimer: StopFunction | null = null;
    private _bDownloading = false;

    /** Patches will be looked for: the time to show something. */
    buildUi(): void {}

    onUiMsg(_message: UpdaterMessage, _data?: DownloadProgress): void {}

    startUpdate(): void {
      const text = this._host?.readPatchInfo();
      if (!text) {
        log('patch_info.json未找到，直接进入游戏');
        this.startGame();
        return;
      }
      log('发现patch_info.json，准备更新');
      this.patchInfo = readJson(text) as PatchInfo | null;
      if (!this.patchInfo) {
        warn('[warn] patch_info.json 加载失败，直接进入游戏。');
        this.startGame();
        return;
      }
      if (this.needPlayLogo()) this.playLogo(() => this.prepareUpdate());
      else this.prepareUpdate();
    }

    /** Not right after a restart that the updater itself has made. */
    needPlayLogo(): boolean {
      if (stored('B_SKIP_LOGO_ONCE') === 'true') {
        store('B_SKIP_LOGO_ONCE', false);
        return false;
      }
      return this.getLogoTextures().length > 0;
    }

    getLogoTextures(): string[] {
      const paths = this.patchInfo?.CONF?.LOGO_TEXTURES;
      return Array.isArray(paths) ? paths : [];
    }

    playLogo(done: () => void): void {
      done();
    }

    prepareUpdate(): void {
      const info = this.patchInfo!;
      Const.GAME_VERSION = stored('GAME_VERSION') || info.VERSION || '';
      const mismatch = findMismatch(info);
      if (mismatch) this.resetPatch(mismatch, info.B_ID, info.P_ID, info.CHANNEL);
      const recordPid = whole(stored('PATCH_PID'));
      log(recordPid ? 'use record pid' : 'use patch_info pid');
      this.localPid = recordPid || whole(info.P_ID);
      if (!this._host!.preparePatchFolder()) {
        log('patchPath create faild!');
        this.startGame();
        return;
      }
      this.buildUi();
      this.checkNewVersion();
    }

    /** Patches that were made for another package don't fit this one. */
    resetPatch(
      reason: string,
      buildId: PatchInfo['B_ID'],
      patchId: PatchInfo['P_ID'],
      channel?: string,
    ): void {
      log(reason);
      this._host!.removePatches();
      store('PATCH_BID', buildId);
      store('PATCH_PID', patchId);
      store('PATCH_PACKAGE_PID', patchId);
      store('PATCH_CHANNEL', channel);
      // Where nothing can be stored every start would end in a further one.
      this.bNeedRestart = store('GAME_VERSION', '');
    }

    _channel(): string {
      return this.patchInfo?.CHANNEL ?? '';
    }

    _fileName(): string {
      return this.patchInfo?.PATCH_INFO_FILENAME ?? '';
    }

    checkNewVersion(): void {
      this.onUiMsg('UPDATER_UI_MSG_GET_VERSION');
      const { HOST = '', PATCH_PATH = '', APP = '' } = this.patchInfo!;
      const place = [HOST, PATCH_PATH, APP, this._channel(), this._fileName()];
      const url = qv.format(this._template, ...place);
      if (!isEncrypted(url)) {
        warn('vUpdateScene.checkNewVersion address is not encrypted.');
        this.startGame();
        return;
      }
      this.startTimeoutTimer();
      const timeout = 1000 * this.TIMEOUT;
      this._stopRequest = getHost().http.send({ url, timeout }, ({ status, text }) => {
        this.stopTimeoutTimer();
        this.releaseRequestPatchInfoXhr();
        const bArrived = status >= 200 && status <= 206;
        const remote = bArrived ? (readJson(text) as PatchInfo | null) : null;
        if (remote) void this.onPatchInfoDownloadSuccess(remote);
        else {
          const fault = text.trim() === 'null' ? 'faild' : 'except';
          if (bArrived) warn(`vUpdaterScene.checkNewVersion remote patch_info parse ${fault}!`);
          else warn('vUpdateScene.checkNewVersion network faild.');
          this.startGame();
        }
      });
    }

    startTimeoutTimer(): void {
      this._stopTimer = getHost().clock.after(this.TIMEOUT, () => this.onTimeout());
    }

    stopTimeoutTimer(): void {
      this._stopTimer?.();
      this._stopTimer = null;
    }

    onTimeout(): void {
      this.startGame();
    }

    releaseRequestPatchInfoXhr(): void {
      this._stopRequest?.();
      this._stopRequest = null;
    }

    /** What is being downloaded is not applied any more. */
    releaseAssetsManager(): void {
      this._bDownloading = false;
    }

    async onPatchInfoDownloadSuccess(remote: PatchInfo): Promise<void> {
      log('remote patch info', remote);
      if (remote.CONF) store('REMOTE_PATCH_INFO_CONF', JSON.stringify(remote.CONF));
      if (this.localPid > whole(remote.P_ID)) {
        store('GAME_VERSION', '');
        warn('local version is higher than remote version, stop update!');
        this.startGame(true);
        return;
      }
      const channel = this._channel();
      this.patchInfo = { ...this.patchInfo, ...remote };
      const patches = (remote.PATCH_LIST ?? []).filter((patch) => whole(patch.pid) > this.localPid);
      this._bDownloading = true;
      const bComplete = await this._fetchAll(channel, patches);
      if (bComplete && patches.length) this.onUiMsg('UPDATER_UI_MSG_DOWNLOAD_SUCCESS');
      this.startGame(bComplete);
    }

    /** One after the other; the first that fails ends it. */
    private async _fetchAll(channel: string, patches: Patch[]): Promise<boolean> {
      for (const [patchIdx, patch] of patches.entries()) {
        log('ADD PATCH ->', patch.pid, patch.version);
        const progress = (bytePercent: number) => {
          const filePercent = (patchIdx + bytePercent) / patches.length;
          const data = { bytePercent, filePercent, patchCount: patches.length, patchIdx };
          this.onUiMsg('UPDATER_UI_MSG_DOWNLOAD_PROGRESS', data);
        };
        if (!(await this._fetch(channel, patch, progress))) {
          warn('patch refused', patch.pid);
          return false;
        }
        store('GAME_VERSION', patch.version);
        this.bNeedRestart = store('PATCH_PID', patch.pid);
      }
      return true;
    }

    private async _fetch(
      channel: string,
      patch: Patch,
      progress: (share: number) => void,
    ): Promise<boolean> {
      if (!isEncrypted(patch.url)) return false;
      const bytes = await this._host!.download(patch.url, progress).catch(() => null);
      if (!bytes || !(await this._isGenuine(channel, patch, bytes))) return false;
      return this._bDownloading && this._host!.apply(patch, bytes);
    }

    /** @param bChecked the newest version is known and here */
    startGame(bChecked = false): void {
      if (this.bGameStarted) {
        warn('vUpdataerSceneBase.startGame already started!');
        return;
      }
      this.bGameStarted = true;
      if (bChecked && this.patchInfo) {
        Const.GAME_VERSION = stored('GAME_VERSION') || this.patchInfo.VERSION || '';
        store('GAME_VERSION', Const.GAME_VERSION);
      }
      this.releaseAssetsManager();
      this.releaseRequestPatchInfoXhr();
      this.stopTimeoutTimer();
      if (this.bNeedRestart) {
        log('restarting');
        store('B_SKIP_LOGO_ONCE', true);
        mgrSound.stopAll();
        this._host!.restart();
        return;
      }
      log('startGame');
      this._beforeNextScene();
      this.onUiMsg('UPDATER_UI_MSG_ENTER_NEXT_SCENE');
    }

    _beforeNextScene(): void {}
  };
}

/** Says in what the stored patches differ from the package, or nothing. */
function findMismatch({ B_ID, P_ID, CHANNEL }: PatchInfo): string | null {
  const differs = (name: string, packaged: unknown, key: string) =>
    String(packaged ?? '') === stored(key)
      ? null
      : `${name} not match! package = ${packaged}, record = ${stored(key)}`;
  const pid = stored('PATCH_PID');
  return (
    differs('bid', B_ID, 'PATCH_BID') ??
    differs('channel', CHANNEL, 'PATCH_CHANNEL') ??
    differs('package pid', P_ID, 'PATCH_PACKAGE_PID') ??
    (whole(P_ID) > whole(pid) ? `package pid is higher! package = ${P_ID}, record = ${pid}` : null)
  );
}
