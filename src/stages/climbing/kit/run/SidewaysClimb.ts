import { Climb } from './Climb';

/** A course that runs to the right. A fall costs a life, and the run goes on at a save point. */
export class SidewaysClimb extends Climb {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._resumeRun();
  }

  refreshCamera(bSnap = false): void {
    const { camera } = this.context;
    const { x } = this.nodeRole;
    camera.x = Math.max(0, bSnap ? x : this._glide(camera.x, x));
  }
}
