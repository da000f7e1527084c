import { app, call, delay, later, type Node, seq, until, type Vec2 } from '@/engine';
import { cutScene, nearestShark, Remarks, sharksOf, splash } from '@/level/kit';
import { placesOf } from './grip';
import type { LineLevel } from './LineLevel';

/** Seconds after which somebody who went under with it has been seen to. */
const ALONE = 0.6;
/** Seconds in which the player has read why it has come to nothing, or that another stroke is asked for. */
const READING = 3;

/** A stroke that nothing holds up isn't gone without a trace: the nearest shark has a use for it. */
export class GoesUnder {
  private readonly _thanks = new Remarks(['谢啦，正好剔牙！', '又送牙签？\n够用啦~']);

  constructor(private readonly _level: LineLevel) {}

  watch(stroke: Node): void {
    const level = this._level;
    const sea = level.find('CC_nodeWaterRoot');
    const water = level.find('CC_nodeWaveMask');
    if (!sea || !water) return;
    // Beside a pool the ground may lie lower than its water.
    const isInWater = ({ x, y }: Vec2) =>
      y < sea.worldPosition.y && Math.abs(x - water.worldPosition.x) < water.width / 2;
    const isUnder = () => {
      const places = placesOf(stroke);
      return places.length > 0 && places.every(isInWater);
    };
    cutScene(
      level,
      until(isUnder),
      later(() => {
        const places = placesOf(stroke);
        const x = places.reduce((sum, place) => sum + place.x, 0) / places.length;
        const at = { x, y: sea.worldPosition.y };
        splash(sea, { at });
        return seq(
          delay(ALONE),
          call(() => this._thank(at)),
        );
      }),
    );
  }

  private _thank(worldPosition: Vec2): void {
    const level = this._level;
    if (level.isDown || (level.bMissTold && app.time - level.spokenAt < READING)) return;
    const sharks = sharksOf(level.find('CC_nodeSharks'));
    const shark = nearestShark(sharks, { worldPosition });
    if (shark) this._thanks.by(shark);
  }
}
