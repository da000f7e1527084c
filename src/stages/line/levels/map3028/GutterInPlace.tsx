import { Sprite } from '@/engine';

export const GUTTER_IN_PLACE = { name: 'gutterInPlace', x: 250, y: 20 };

/** A picture of it where it leads the water into the pool. */
export const GutterInPlace = (
  <node {...GUTTER_IN_PLACE} angle={14}>
    <Sprite path="2d/map3028/gutter" />
  </node>
);
