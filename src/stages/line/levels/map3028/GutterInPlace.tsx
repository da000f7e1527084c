import { Sprite } from '@/engine';

/** A picture of it where it leads the water into the pool. */
export const GutterInPlace = (
  <node name="gutterInPlace" x={250} y={20} angle={14}>
    <Sprite path="2d/map3028/gutter" />
  </node>
);
