import { call, delay, type Node, until } from '@/engine';
import { cutScene, nearestShark, Remarks, splash } from '@/level/kit';
import { placesOf } from './grip';
import type { LineLevel } from './LineLevel';

/** Seconds after which somebody who went under with it has been seen to. */
const ALONE = 0.6;

/** A stroke that nothing holds up isn't gone without a trace: the nearest shark has a use for it. */
export class GoesUnder {
  private readonly _thanks = new Remarks(['谢啦，正好剔牙！', '又送牙签？\n够用啦~']);

  constructor(private readonly _level: LineLevel) {}

  watch(stroke: Node): void {
    const level = this._level;
    const sea = level.find('CC_nodeWaterRoot');
    if (!sea) return;
    cutScene(
      level,
      until(() => placesOf(stroke).every(({ y }) => y < sea.worldPosition.y)),
      call(() => this._splash(stroke, sea)),
      delay(ALONE),
      call(() => this._thank(stroke)),
    );
  }

  private _splash(stroke: Node, sea: Node): void {
    const places = placesOf(stroke);
    const x = places.reduce((sum, place) => sum + place.x, 0) / places.length;
    splash(stroke, { at: { x, y: sea.worldPosition.y } });
  }

  private _thank(stroke: Node): void {
    const shark = nearestShark(this._level.find('CC_nodeSharks')?.children ?? [], stroke);
    if (shark && !this._level.isDown) this._thanks.by(shark);
  }
}
