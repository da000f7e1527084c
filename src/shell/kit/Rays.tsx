import { Component, forever, rotateBy, Sprite } from '@/engine';

class Turning extends Component {
  override onLoad(): void {
    this.node.runAction(forever(rotateBy(12, -360)));
  }
}

/** Turns slowly behind a prize. */
export const Rays = (place: { x?: number; y?: number; scale?: number }) => (
  <node name="rays" opacity={150} {...place}>
    <Sprite path="2d/ui/common/rays" />
    <Turning />
  </node>
);
