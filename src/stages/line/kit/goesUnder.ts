import { call, delay, later, type Node, seq, until, type Vec2 } from '@/engine';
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
    const isUnder = () => {
      const places = placesOf(stroke);
      return places.length > 0 && places.every(({ y }) => y < sea.worldPosition.y);
    };
    cutScene(
      level,
      until(isUnder),
      later(() => {
        const places = placesOf(stroke);
        const x = places.reduce((sum, place) => sum + place.x, 0) / places.length;
        const at = { x, y: sea.worldPosition.y };
        splash(stroke, { at });
        return seq(
          delay(ALONE),
          call(() => this._thank(at)),
        );
      }),
    );
  }

  private _thank(worldPosition: Vec2): void {
    const sharks = this._level.find('CC_nodeSharks')?.children ?? [];
    const shark = nearestShark(sharks, { worldPosition });
    if (shark && !this._level.isDown) this._thanks.by(shark);
  }
}
