import { ViewBase } from '@/framework';
import type { PatchHost } from './PatchHost';
import { playLogos } from './playLogos';
import { withUpdating } from './withUpdating';

interface UpdaterContext {
  patchHost?: PatchHost | null;
}

/** A scene that does nothing but bring the program up to date, and may show how far it is. */
export class vUpdaterSceneBase extends withUpdating(ViewBase<UpdaterContext>) {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._host = this.context.patchHost ?? null;
    this.startUpdate();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.stopTimeoutTimer();
    this.releaseRequestPatchInfoXhr();
  }

  override playLogo(done: () => void): void {
    const prefab = this.nodeResource === this ? null : this.nodeResource;
    if (prefab) prefab.active = false;
    playLogos(this, this.getLogoTextures(), () => {
      if (prefab) prefab.active = true;
      done();
    });
  }
}
