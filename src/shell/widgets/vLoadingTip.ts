import { call, delay, fadeIn, forever, Label, rotateBy, seq } from '@/engine';
import { bind, registerTouchHandler, Timer, ViewBase } from '@/framework';

interface LoadingTipContext {
  /** Seconds before it is seen. */
  delay?: number;
  /** Of the shadow, 0 to 255. */
  opacity?: number;
}

const CAPTIONS = ['加载中', '加载中.', '加载中..', '加载中...'];

/** Covers the screen and turns while something loads. */
export class vLoadingTip extends ViewBase<LoadingTipContext> {
  labelText = bind(Label);
  nodeBg = bind();
  nodeMid = bind();

  override _getResourceName(): string {
    return 'node/vLoadingTip';
  }

  override onLoad(): void {
    const { delay: pause = 0 } = this.context;
    if (pause > 0) {
      this.opacity = 0;
      Timer.callLater(pause, () => this.runAction(fadeIn(0.2)), this);
    }
    super.onLoad();
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeBg.opacity = this.context.opacity ?? 150;
    registerTouchHandler(this.nodeBg, () => {});
    this.nodeMid.runAction(forever(rotateBy(3, -360)));
    const steps = CAPTIONS.flatMap((text) => [
      call(() => void (this.labelText.text = text)),
      delay(0.5),
    ]);
    this.labelText.node.runAction(forever(seq(...steps)));
  }

  /** The caption goes its own way: a percentage here would only flicker. */
  setText(_text: string): void {}
}
