import type { Vec2 } from '@/engine';
import { StageType } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { vGameScene } from '@/level/scene/vGameScene';
import { stages } from '@/player/progress/stages';

/** Share of its way that the camera still has before it after a sixtieth of a second. */
const LAG = 0.9;

/** What all courses have in common: where the run goes on, and a camera that glides after the hero. */
export abstract class Climb extends mapBase<vGameScene> {
  private _frameTime = 0;

  /** With `bSnap` the camera is there at once. */
  abstract refreshCamera(bSnap?: boolean): void;

  override update(dt: number): void {
    super.update(dt);
    this._frameTime = dt;
    if (this.isResourceLoaded()) this.refreshCamera();
  }

  /** Puts the hero where the run goes on; a new one begins where the prefab has him. */
  protected _resumeRun(place: Vec2 | null = nearestSavePoint()): void {
    if (!place) return;
    this.nodeRole.position = place;
    this.refreshCamera(true);
  }

  protected _glide(from: number, to: number): number {
    return to + (from - to) * LAG ** (this._frameTime * 60);
  }
}

/** Of two that are equally near the place of his death, the one that he reached first. */
function nearestSavePoint(): Vec2 | null {
  const { restartPoints, lastPoint } = stages[StageType.iwanner].tempStageInfo;
  const distance = ({ x, y }: Vec2) => Math.hypot(x - lastPoint.x, y - lastPoint.y);
  if (restartPoints.length === 0) return null;
  return restartPoints.reduce((best, point) => (distance(point) < distance(best) ? point : best));
}
