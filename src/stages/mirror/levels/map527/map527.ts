import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { CameraFollow } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Thrown } from './Thrown';

/** No throw goes higher. */
export const CEILING = 1200;
/** Pixels below the screen's top at which the camera keeps his feet. */
const HEADROOM = 100;

/** 新 得心应手 The big hand takes the heart and the day off. The player has a hand of his own, and throws the hero. */
export class map527 extends mapBase {
  nodeFollow = bind(CameraFollow);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeFollow: follow } = this;
    follow.from = mgrDirector.height / 2 - HEADROOM;
    follow.offset = -follow.from;
    const thrown = this.nodeRole.addComponent(Thrown, { ceiling: CEILING });
    this.controls.refuseWhile(() => thrown.isHeld);
  }
}
