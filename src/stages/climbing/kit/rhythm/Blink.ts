import { BoxCollider } from '@/engine';
import { Beat } from './Beat';

/** Seconds before a change in which it flickers, and flickers a second. */
const WARNING = 0.9;
const FLICKERS = 5;

/** A ledge or a hazard that comes and goes. It flickers before it does. */
export class Blink extends Beat {
  /** Opacity of what is left to be seen while it is gone. */
  ghost = 45;

  override update(dt: number): void {
    super.update(dt);
    const { node, isOn, timeLeft } = this;
    const bFlickers = timeLeft < WARNING && (timeLeft * FLICKERS) % 1 < 0.5;
    if (isOn) node.opacity = bFlickers ? 150 : 255;
    else node.opacity = this.ghost + (bFlickers ? 50 : 0);
    node.getComponent(BoxCollider)!.enabled = isOn;
  }
}
