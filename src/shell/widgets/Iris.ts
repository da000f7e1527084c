import { Component, color, Graphics } from '@/engine';

const PAINT = color('#2b5a8c');
/** Pixels. Eight times as wide, the hole shows all of the screen. */
const HOLE = 92;
const RIM = 1500;

/** A cover with a round hole, through which the scene is seen to the last; or the `lid` for that hole. */
export class Iris extends Component {
  lid = false;

  override onLoad(): void {
    const pen = this.node.addComponent(Graphics, { fillColor: PAINT, strokeColor: PAINT });
    if (this.lid) {
      pen.circle(0, 0, HOLE + 8);
      pen.fill();
      return;
    }
    pen.lineWidth = RIM;
    pen.circle(0, 0, HOLE + RIM / 2);
    pen.stroke();
  }
}
