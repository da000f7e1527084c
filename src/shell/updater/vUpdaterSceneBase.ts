import { ViewBase } from '@/framework';
import type { PatchHost } from './PatchHost';
import { playLogos } from './playLogos';
import { type DownloadProgress, UpdaterBase, type UpdaterMessage } from './UpdaterBase';

interface UpdaterContext {
  patchHost?: PatchHost | null;
}

/** A scene that does nothing but bring the program up to date, and may show how far it is. */
export class vUpdaterSceneBase extends ViewBase<UpdaterContext> {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buildUi();
    const updater = new UpdaterBase(this.context.patchHost ?? null, (message, data) =>
      this.onUiMsg(message, data),
    );
    updater.playLogo = (done) => playLogos(this, updater.getLogoTextures(), done);
    updater.startUpdate();
  }

  buildUi(): void {}

  onUiMsg(_message: UpdaterMessage, _data?: DownloadProgress): void {}
}
