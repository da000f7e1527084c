import { getHost, type Node } from '@/engine';
import { Const } from '@/framework';
import type { PatchHost } from './PatchHost';
import type { OnUiMsg, PatchInfo } from './PatchInfo';
import { playLogos } from './playLogos';
import { withUpdating } from './withUpdating';

/** The updater of a scene that has other things to do: it tells the scene how far it is. */
export class UpdaterScript extends withUpdating(class {}) {
  constructor(
    private readonly _parent: Node,
    onUiMsg: OnUiMsg,
    host: PatchHost | null,
  ) {
    super();
    this.onUiMsg = onUiMsg;
    this._host = host;
  }

  override playLogo(done: () => void): void {
    this.onUiMsg('UPDATER_UI_MSG_PLAY_LOGO_BEGIN');
    playLogos(this._parent, this.getLogoTextures(), () => {
      this.onUiMsg('UPDATER_UI_MSG_PLAY_LOGO_END');
      done();
    });
  }

  override resetPatch(
    reason: string,
    buildId: PatchInfo['B_ID'],
    patchId: PatchInfo['P_ID'],
    channel?: string,
  ): void {
    if (getHost().storage.get('PATCH_BID')) Const.GAME_VERSION = this.patchInfo?.VERSION || '1101';
    super.resetPatch(reason, buildId, patchId, channel);
  }

  /** Testers may look into another channel once. */
  override _channel(): string {
    return getHost().storage.get(Const.FORCE_PATCH_CHANNEL_NAME_KEY) || super._channel();
  }

  override _fileName(): string {
    return getHost().storage.get('patch_file_name') || super._fileName();
  }

  /** The SDK is told later what this build consists of. */
  override _beforeNextScene(): void {
    if (this.patchInfo) Object.assign(globalThis, { PATCH_INFO: this.patchInfo });
    getHost().storage.set(Const.FORCE_PATCH_CHANNEL_NAME_KEY, '');
  }
}
