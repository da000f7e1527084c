import { bind, CustomTween, ViewBase } from '@/framework';

/** A red dot that pulses on an icon behind which something new waits. */
export class vMark extends ViewBase<{ count?: number }> {
  nodeRedPoint = bind();

  override _getResourceName(): string {
    return 'node/vMark';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    CustomTween.scaleForever(this.nodeRedPoint, 0.5, 0.1);
  }

  /** The dot looks the same for every count. */
  setCount(count: number): void {
    this.context.count = count;
  }
}
