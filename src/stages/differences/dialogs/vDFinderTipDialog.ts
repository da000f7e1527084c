import { call, delay, Label, seq } from '@/engine';
import { bind, DialogBase } from '@/framework';

/** Seconds after which it goes by itself. */
const SHOWN = 1.8;

/** Names the scene and tells how many differences it has. A tap puts it away sooner. */
export class vDFinderTipDialog extends DialogBase<{ count: number; tip: string }> {
  labelTip = bind(Label);
  labelContent = bind(Label);

  override _getResourceName(): string {
    return 'dialog/vDFinderTipDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelTip.text = this.context.tip;
    this.labelContent.text = `找到 ${this.context.count} 处不同`;
    const close = call(() => this.closeDialog());
    this.runAction(seq(delay(SHOWN), close));
  }

  override isClickShadowClose(): boolean {
    return true;
  }
}
