import { Component } from '@/engine';
import { Tools } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** px/s */
const SPEED = 800;
/** Seconds for which he has to stay above the screen before it follows him up: a mere jump doesn't count. */
const PATIENCE = 0.65;

/** The camera runs to the one of two by two screens in which the hero is. */
export class ScreenChase extends Component {
  private _overTime = 0;

  override update(dt: number): void {
    const level = levelOf(this.node);
    const camera = level.getCameraNode();
    const { x, y } = level.nodeRole;
    const { width, height } = mgrDirector;
    const run = (from: number, side: number, end: number) =>
      Tools.clampf(from + Math.sign(side) * SPEED * dt, 0, end);
    if (level.bCelebrated) {
      // The card of the win shows him and the exit, which he reaches at the edge of a screen.
      camera.x += Tools.clampf(x - camera.x, -SPEED * dt, SPEED * dt);
      return;
    }
    this._overTime = y > height / 2 ? this._overTime + dt : 0;
    camera.x = run(camera.x, x - width / 2, width);
    if (y < height / 2 || this._overTime > PATIENCE)
      camera.y = run(camera.y, y - height / 2, height);
  }
}
