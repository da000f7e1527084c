import { forever, scaleTo, seq } from '@/engine';
import { bind, ViewBase } from '@/framework';

/** A red dot that pulses on an icon behind which something new waits. */
export class vMark extends ViewBase<{ count?: number }> {
  nodeRedPoint = bind();

  override _getResourceName(): string {
    return 'node/vMark';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeRedPoint.runAction(forever(seq(scaleTo(0.5, 1.1), scaleTo(0.5, 0.9))));
  }

  /** The dot looks the same for every count. */
  setCount(count: number): void {
    this.context.count = count;
  }
}
