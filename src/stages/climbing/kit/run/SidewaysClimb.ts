import { Climb } from './Climb';

/** A course that runs to the right. A fall costs a life, and the run goes on at a save point. */
export class SidewaysClimb extends Climb {
  /** He has been past the middle of the first screen. */
  private _bFollowing = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._resumeRun();
  }

  refreshCamera(bSnap = false): void {
    const { x } = this.nodeRole;
    this._bFollowing ||= x >= 0;
    if (!this._bFollowing) return;
    const { camera } = this.context;
    camera.x = Math.max(0, bSnap ? x : this._glide(camera.x, x));
  }
}
