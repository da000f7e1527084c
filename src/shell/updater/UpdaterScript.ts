import { getHost, type Node } from '@/engine';
import { Const } from '@/framework';
import type { PatchHost } from './PatchHost';
import { playLogos } from './playLogos';
import { type OnUiMsg, type PatchInfo, UpdaterBase } from './UpdaterBase';

/** The updater of a scene that has other things to do: it tells the scene how far it is. */
export class UpdaterScript extends UpdaterBase {
  constructor(
    private readonly _parent: Node,
    onUiMsg: OnUiMsg,
    host: PatchHost | null,
  ) {
    super(host, onUiMsg);
  }

  override playLogo(done: () => void): void {
    this._onUiMsg('UPDATER_UI_MSG_PLAY_LOGO_BEGIN');
    playLogos(this._parent, this.getLogoTextures(), () => {
      this._onUiMsg('UPDATER_UI_MSG_PLAY_LOGO_END');
      done();
    });
  }

  override resetPatch(reason: string, info: PatchInfo): void {
    if (getHost().storage.get('PATCH_BID')) Const.GAME_VERSION = info.VERSION || '1101';
    super.resetPatch(reason, info);
  }

  /** Testers may look into another channel once. */
  protected override _channel(): string {
    return getHost().storage.get(Const.FORCE_PATCH_CHANNEL_NAME_KEY) || super._channel();
  }

  protected override _fileName(): string {
    return getHost().storage.get('patch_file_name') || super._fileName();
  }

  /** The SDK is told later what this build consists of. */
  protected override _beforeNextScene(): void {
    if (this.patchInfo) Object.assign(globalThis, { PATCH_INFO: this.patchInfo });
    getHost().storage.set(Const.FORCE_PATCH_CHANNEL_NAME_KEY, '');
  }
}
